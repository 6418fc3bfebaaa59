namespace FiveLanes.Game;

/// <summary>
/// Waits on the road with its coins. When the player comes near it runs away before him, a little faster than he drives, changes
/// lanes as the rivals' scripts say, and loses three rows of coins.
/// </summary>
public sealed class SEHAIFlee : ItemBase
{
    /// <summary>Seconds in which it turns to run.</summary>
    const float TurnTime = 0.2f;

    /// <summary>Runs when the player is nearer than the first, and has got away beyond the second.</summary>
    public float m_fRunDis = 30, m_fFarDis = 200;

    /// <summary>Seconds in which it gains <see cref="m_fFarDis"/> on the player.</summary>
    public float m_fFleeTime = 30;

    /// <summary>Across the road, units a second.</summary>
    public float m_fLRMoveSpeed = 20;

    /// <summary>For each row of coins the way until it begins, the way from coin to coin, and how many.</summary>
    public float[] m_AryCreateCoinDis = [10, 20, 20], m_AryCreateCoinInterval = [5, 5, 5], m_AryCreateCoinCount = [5, 6, 7];

    readonly SEHAIRoadPoint m_aiRoadPoint = new();
    bool runs;

    /// <summary>The lane that it is in or changes to, 0 to 4 from the left, and the side that it changes to: -1, 0 or 1.</summary>
    int m_iCurRoadPosID, changing;

    /// <summary>Where it is across the road.</summary>
    float m_fLRValue;

    // The present row of coins: way to it and in it, way since the last coin, coins lost.
    int m_iCreateCoinID, m_CreateCoinCount;
    float m_fCreateCoinDis, m_fCreateCoinInterval;

    protected override bool Roams => true;

    public override void Init()
    {
        base.Init();
        m_aiRoadPoint.SetAIPoint([]);
        (m_iCreateCoinID, m_CreateCoinCount, m_fCreateCoinDis, m_fCreateCoinInterval) = (0, 0, 0, 0);
        SetRuns(false);
    }

    void Flee()
    {
        // Not before: things are placed before the road under them.
        m_iCurRoadPosID = (aniBase.GetUnderRoadNum() ?? 0) + 2;
        m_fLRValue = SEHCharacter.Lanes[m_iCurRoadPosID];
        changing = 0;
        SetRuns(true);
    }

    void SetRuns(bool value)
    {
        runs = value;
        Model.GetBelow<Animator>()?.CrossFade(value ? "Run" : "Idle", TurnTime);
    }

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
        if (runs)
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
        var delta = TimeManager.deltaTime;
        var ahead = (player.GetPlayerCurSpeed() / Clock.StepTime + m_fFarDis / m_fFleeTime) * delta;
        Object.Position += Vector3.Transform(new(Sideways(m_fLRMoveSpeed * delta), 0, ahead), Object.Rotation);
        LoseCoins(ahead);
        Act(m_aiRoadPoint.AIPointLogic(Object.Position));
    }

    float Sideways(float most)
    {
        if (changing == 0) return 0;
        var way = Math.Clamp(SEHCharacter.Lanes[m_iCurRoadPosID] - m_fLRValue, -most, most);
        m_fLRValue += way;
        if (m_fLRValue == SEHCharacter.Lanes[m_iCurRoadPosID]) changing = 0;
        return way;
    }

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

    void Act(int action)
    {
        switch (action)
        {
            case 1 or 2 or 3: ChangeLane(-1, action); break;
            case 4 or 5 or 6: ChangeLane(1, action - 3); break;
        }
    }

    void ChangeLane(int side, int lanes)
    {
        if (changing == side) return;
        var lane = m_iCurRoadPosID + side * lanes;
        m_iCurRoadPosID = Math.Clamp(lane, 0, SEHCharacter.Lanes.Length - 1);
        // Off the road: no move, unless one is under way that must end somewhere.
        if (lane == m_iCurRoadPosID || changing != 0) changing = side;
    }

    void TakeTestKeys(Keys keys)
    {
        if (keys.IsPressed(Key.O)) ChangeLane(-1, 1);
        if (keys.IsPressed(Key.L)) ChangeLane(1, 1);
    }
}
