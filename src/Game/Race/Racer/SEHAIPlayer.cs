namespace FiveLanes.Game;

/// <summary>
/// An opponent. In a championship race and the fruit contest it follows the scripts of the road, with a vehicle as good as the
/// difficulty says; in the endless race it drives the player's vehicle and changes lane as it likes. A rubber band keeps it near
/// the player.
/// </summary>
public sealed class SEHAIPlayer : SEHCharacter
{
    /// <summary>Farther ahead it gets no faster than the player, farther behind no slower.</summary>
    const float FreeAhead = 280, FreeBehind = 80;

    /// <summary>Seconds between two ideas of one who drives as it likes.</summary>
    const float MaxRandTime = 2;

    /// <summary>Two racers in one lane that are nearer to each other stand inside one another.</summary>
    const float BodyLength = 4;

    /// <summary>Actions as scripts have them; one more is one lane more.</summary>
    const int Left = 1, Right = 4, SlowDown = 7;

    readonly SEHAIRoadPoint m_aiRoadPoint = new();
    float m_fRandTime, m_fCurRandTime;
    bool madeWay;

    /// <summary>0 for the first that was made; it chooses the script.</summary>
    public int pAiOrderID { get; set; }

    /// <summary>Drives as it likes.</summary>
    public bool pIsRandAI { get; set; }

    static SEHPlayer? Player => SEHCharacterManager.Instance.pPlayer;

    public override void Init()
    {
        base.Init();
        m_bUseTurnAbout = false;
        // By the layer things on the road know that it is no player.
        Object.Layer = RaceLayer.Rival;
        foreach (var child in Object.Children) child.Layer = RaceLayer.Rival;
        TakeTuning();
        m_characterCollider!.CreateAIColliderPlayer();
        m_characterCollider.CreateAITrigger();
    }

    void TakeTuning()
    {
        m_characterData = SEHCharacterData.GetDicCharacterData(pIsRandAI ? Player!.m_strCarName : m_strCarName)!;
        m_characterUseData = new(m_characterData);
        if (pIsRandAI)
        {
            m_characterUseData.CommonGetData(m_characterData.id);
            InitRandAI();
            return;
        }
        var type = CMLevelData.dataMap[RCPlayerData.Instance.pCurUniqueLevelID].pLevelType;
        var first = type == (int)EGameType.Fruit ? 1001 : 1;
        var level = SEHLevelAIData.dataMap[first + ActivityOnlineCtl.Instance.pLevelDiffculty];
        m_characterUseData.GetAISetCarBase(m_characterData.id, level.GetLstSpeedLevel()[0], level.GetLstAddSpeedLevel()[0], level.GetLstN2oLevel()[0],
            level.GetLstColSlowLevel()[0]);
    }

    /// <summary>The next idea comes after a new while.</summary>
    public void InitRandAI() => (m_fRandTime, m_fCurRandTime) = (RandomHelper.GetRandom(0, MaxRandTime), 0);

    /// <summary>The race begins; some hit the great start.</summary>
    public void BeginRun()
    {
        if (!pIsRandAI && RandomHelper.GetRandom(2) == 0) CallBeginSpeedUp();
        SetBehaviorStatus(ESEHCharacterMotion.Run);
    }

    /// <summary>Hands over what to do on the next stretch, a script for each lane.</summary>
    public void SetAIPoint(List<PointClass>? _lstPointClass)
    {
        m_aiRoadPoint.SetAIPoint(_lstPointClass);
        m_aiRoadPoint.SelectIdRoadPoint(pAiOrderID);
    }

    /// <summary>1 is solid.</summary>
    public void SetMeshRendererAlpha(float _a)
    {
        foreach (var renderer in m_lstCharacterMesRenderer) renderer.SetMeshRendererAlpha(_a);
    }

    protected override void FixedLogic()
    {
        base.FixedLogic();
        if (Player is not { } player) return;
        if (!pIsRandAI && !pIsRoadPoint) Act(m_aiRoadPoint.AIPointLogic(Object.Position));
        RestrictAIOffset(player);
        if (!pIsRandAI) return;
        MakeWay(player);
        RandAILogic(player.GetPlayerCurSpeed());
    }

    /// <summary>Held at the speed that the player had at that moment, until it is near enough again.</summary>
    void RestrictAIOffset(SEHPlayer player)
    {
        if (pCurRanking == player.pCurRanking) return;
        var isAhead = pCurRanking < player.pCurRanking;
        var theirs = player.GetPlayerCurSpeed();
        if (Vector3.Distance(Object.Position, player.Object.Position) <= (isAhead ? FreeAhead : FreeBehind)) ResetRelativeSpeed();
        else if (isAhead ? m_curVelocity.Z > theirs : m_curVelocity.Z < theirs) SetRelativeSpeed(theirs);
    }

    /// <summary>Who is as fast as the player would stay inside him after his lane change: it goes on to the next lane, or falls behind at the road's edge.</summary>
    void MakeWay(SEHPlayer player)
    {
        var there = Object.PointFromWorld(player.Object.Position);
        var hadMadeWay = madeWay;
        madeWay = pCurRoadPosID == player.pCurRoadPosID && MathF.Abs(there.Z) < BodyLength;
        if (!madeWay || hadMadeWay) return;
        var (away, edge) = there.X < 0 ? (Right, Lanes.Length - 1) : (Left, 0);
        Act(pCurRoadPosID == edge ? SlowDown : away);
    }

    /// <summary>Ideas come only in bends. It waits for a player who stands.</summary>
    void RandAILogic(float playerStep)
    {
        if (playerStep == 0) SetRelativeSpeed(0);
        else if (pIsRoadPoint && (m_fCurRandTime += StepTime) >= m_fRandTime)
        {
            Act(RandomHelper.GetRandom(9) switch { 2 or 3 => Left, 4 => Left + 1, 5 or 6 => Right, 7 => Right + 1, 8 => SlowDown, _ => SEHAIRoadPoint.None });
            InitRandAI();
        }
    }

    void Act(int action)
    {
        switch (action)
        {
            case >= Left and < Right: CallLMove(action - Left + 1); break;
            case >= Right and < SlowDown: CallRMove(action - Right + 1); break;
            case SlowDown:
                // Shakes its head as after a crash, so that one sees why it gets slower.
                pCharacterAnim.PlayAnim(EPlayerAnimator.Col, 1);
                ColCarSubSpeed();
                break;
        }
    }
}
