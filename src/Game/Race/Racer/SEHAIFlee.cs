namespace FiveLanes.Game;

/// <summary>
/// Waits on the road with its coins. When the player comes near it runs away before him, a little faster than he drives, changes
/// lanes as the rivals' scripts say, and loses three rows of coins.
/// </summary>
public sealed class SEHAIFlee : ItemBase
{
    /// <summary>Seconds in which it turns to run.</summary>
    const float TurnTime = 0.2f;

    /// <summary>It runs when the player is nearer than the first distance, and has escaped beyond the second.</summary>
    public float m_fRunDis = 30, m_fFarDis = 200;

    /// <summary>Seconds that it takes to get <see cref="m_fFarDis"/> ahead of the player.</summary>
    public float m_fFleeTime = 30;

    /// <summary>Speed across the road, units a second.</summary>
    public float m_fLRMoveSpeed = 20;

    /// <summary>For each row of coins: distance until it begins, distance between coins, and their number.</summary>
    public float[] m_AryCreateCoinDis = [10, 20, 20], m_AryCreateCoinInterval = [5, 5, 5], m_AryCreateCoinCount = [5, 6, 7];

    public enum Status { Wait, Run }

    readonly SEHAIRoadPoint m_aiRoadPoint = new();
    Status m_status;

    LaneChange across;

    // The present row of coins: distance run towards it and in it, distance since the last coin, coins lost.
    int m_iCreateCoinID, m_CreateCoinCount;
    float m_fCreateCoinDis, m_fCreateCoinInterval;

    protected override bool Roams => true;

    public override void Init()
    {
        base.Init();
        m_aiRoadPoint.SetAIPoint([]);
        (m_iCreateCoinID, m_CreateCoinCount, m_fCreateCoinDis, m_fCreateCoinInterval) = (0, 0, 0, 0);
        SetStatus(Status.Wait);
    }

    void Flee()
    {
        // Only now, because things are placed before the road under them.
        var lane = aniBase.GetUnderRoadNum();
        SetRoadPosID((lane == AniBase.RoadInitNameID ? AniBase.RoadMidNameID : lane) - AniBase.RoadMostLeftNameID);
        SetStatus(Status.Run);
    }

    public void SetStatus(Status _status)
    {
        m_status = _status;
        Model.GetBelow<Animator>()?.CrossFade(_status == Status.Run ? "Run" : "Idle", TurnTime);
    }

    // Lanes are 0 to 4 from the left.

    /// <summary>Tells in which lane it was placed; doesn't move it.</summary>
    public void SetRoadPosID(int _posID) => across = new(_posID);

    // By so many lanes, or to this one; not beyond the road's edge

    public void CallLMove(int _move) => SureLMove(across.Lane - _move);
    public void CallRMove(int _move) => SureRMove(across.Lane + _move);
    public void SureLMove(int _posID) => across.Begin(-1, _posID);
    public void SureRMove(int _posID) => across.Begin(1, _posID);

    /// <summary>A gate on the road tells what to do next.</summary>
    public void SetAIPoint(List<PointClass>? _lstPointClass)
    {
        m_aiRoadPoint.SetAIPoint(_lstPointClass);
        m_aiRoadPoint.SelectDisRoadPoint(Object.Position);
    }

    protected override void Update()
    {
        if (SEHCharacterManager.Instance.pPlayer is not { } player) return;
        var distance = Vector3.Distance(Object.Position, player.Object.Position);
        if (m_status == Status.Run)
        {
            Run(player);
            if (distance > m_fFarDis) GetAway();
        }
        else if (distance < m_fRunDis) Flee();
        if (SystemCaller.Instance.GameDebug) TakeTestKeys(World.Current.Keys);
    }

    void GetAway()
    {
        Init_Mode(useScheduled: false); // for good
        Object.SetActive(false);
    }

    void Run(SEHPlayer player)
    {
        var ahead = GetCalculate(player.GetPlayerCurSpeed() / Clock.StepTime + m_fFarDis / m_fFleeTime);
        Object.Position += Vector3.Transform(new(across.Step(GetCalculate(m_fLRMoveSpeed)), 0, ahead), Object.Rotation);
        LoseCoins(ahead);
        var lanes = SEHAIRoadPoint.LanesOf(m_aiRoadPoint.AIPointLogic(Object.Position));
        if (lanes < 0) CallLMove(-lanes);
        else if (lanes > 0) CallRMove(lanes);
    }

    /// <summary>Turns units a second into units a frame.</summary>
    public static float GetCalculate(float _value) => _value * TimeManager.deltaTime;

    void LoseCoins(float way)
    {
        if (m_iCreateCoinID >= m_AryCreateCoinDis.Length || (m_fCreateCoinDis += way) <= m_AryCreateCoinDis[m_iCreateCoinID]) return;
        if ((m_fCreateCoinInterval += way) < m_AryCreateCoinInterval[m_iCreateCoinID]) return;
        m_fCreateCoinInterval = 0;
        SceneSectionManager.Instance?.AddProp(AniSelfBase.CoinID, AniSelfBase.CoinPath, Object.Position + Vector3.UnitY);
        if (++m_CreateCoinCount < m_AryCreateCoinCount[m_iCreateCoinID]) return;
        m_iCreateCoinID++;
        (m_fCreateCoinDis, m_CreateCoinCount) = (0, 0);
    }

    void TakeTestKeys(Keys keys)
    {
        if (keys.IsPressed(Key.O)) CallLMove(1);
        if (keys.IsPressed(Key.L)) CallRMove(1);
    }
}
