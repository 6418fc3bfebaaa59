using static FiveLanes.Game.SEHAIRoadPoint;

namespace FiveLanes.Game;

/// <summary>
/// An opponent. In a championship race and the fruit contest it follows the scripts of the road, with a vehicle as good as the
/// difficulty says; in the endless race it drives the player's vehicle and changes lane as it likes. A rubber band keeps it near
/// the player.
/// </summary>
public sealed class SEHAIPlayer : SEHCharacter
{
    /// <summary>Farther ahead than this it isn't faster than the player, and farther behind not slower.</summary>
    const float FreeAhead = 280, FreeBehind = 80;

    /// <summary>It waits for the player when it is farther ahead of him than this.</summary>
    const float WaitsAhead = 20;

    /// <summary>Part of the player's speed with which it does so.</summary>
    const float WaitsAt = 0.4f;

    /// <summary>It boosts when it is farther behind the player than the first distance, until it is ahead by the second.</summary>
    const float BoostsBehind = 8, BoostsAhead = 10;

    /// <summary>Distance from the end of the road at which it stops.</summary>
    const float RoadAhead = 10;

    /// <summary>Longest time between two random changes of lane, in seconds.</summary>
    const float MaxRandTime = 2;

    /// <summary>Two racers in one lane overlap when they are nearer than this.</summary>
    const float BodyLength = 5;

    /// <summary>Up to this far behind the player it hides him from the camera.</summary>
    const float EyeReach = 14;

    /// <summary>Part of the player's speed with which it falls back.</summary>
    const float FallsBack = 0.8f;

    /// <summary>It must be this much farther away before it comes back to its lane.</summary>
    const float ComesBack = 3;

    /// <summary>Seconds for which a lane must be free ahead. Late enough to earn the boost of a lane change before a car.</summary>
    const float FreeFor = 0.6f;

    readonly SEHAIRoadPoint m_aiRoadPoint = new();
    readonly List<RayHit> inLane = [];
    float m_fRandTime, m_fCurRandTime;

    /// <summary>
    /// The lane that the script has chosen; it only leaves it to make way for the player. With random driving it is the present
    /// lane.
    /// </summary>
    int ownLane;

    /// <summary>How often it has boosted to catch up with the player.</summary>
    int catches;

    /// <summary>It has slowed down for the player and stays slow until he is near.</summary>
    bool waits;

    /// <summary>0 for the first opponent; chooses its script.</summary>
    public int pAiOrderID { get; set; }

    /// <summary>Changes lanes at random instead of by script.</summary>
    public bool pIsRandAI { get; set; }

    static SEHPlayer? Player => SEHCharacterManager.Instance.pPlayer;

    public override void Init()
    {
        base.Init();
        m_bUseTurnAbout = false;
        // The layer tells things on the road that it isn't the player.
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

    /// <summary>Draws the time until the next random change of lane.</summary>
    public void InitRandAI() => (m_fRandTime, m_fCurRandTime) = (RandomHelper.GetRandom(0, MaxRandTime), 0);

    /// <summary>The race begins; some hit the great start.</summary>
    public void BeginRun()
    {
        ownLane = pCurRoadPosID;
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
        if (pIsRandAI) ownLane = pCurRoadPosID;
        else if (!pIsRoadPoint) Act(m_aiRoadPoint.AIPointLogic(Object.Position));
        RestrictAIOffset(player);
        waits = waits && LeadOver(player) > WaitsAhead && !player.pIsPassGame;
        if (waits) SetRelativeSpeed(WaitsAt * player.GetPlayerCurSpeed());
        if (tap.IsOn && LeadOver(player) > BoostsAhead) tap.Switch(false);
        ChooseLane(player);
        if (pIsRandAI) RandAILogic(player.GetPlayerCurSpeed());
    }

    /// <summary>When it is too far away it keeps the speed that the player has at that moment, until it is near enough again.</summary>
    void RestrictAIOffset(SEHPlayer player)
    {
        if (pCurRanking == player.pCurRanking) return;
        var (lead, theirs) = (LeadOver(player), player.GetPlayerCurSpeed());
        if (lead is >= -FreeBehind and <= FreeAhead) ResetRelativeSpeed();
        else if (lead > 0 ? m_curVelocity.Z > theirs : m_curVelocity.Z < theirs) SetRelativeSpeed(theirs);
    }

    /// <summary>Units from the player ahead to this racer; negative behind him.</summary>
    float LeadOver(SEHPlayer player) =>
        Vector3.Distance(Object.Position, player.Object.Position) * (pCurRanking < player.pCurRanking ? 1 : -1);

    /// <summary>
    /// Beside the player, not in him nor before the eye, wherever nothing stands there. Without a script also around obstacles
    /// ahead.
    /// </summary>
    void ChooseLane(SEHPlayer player)
    {
        if (pIsRoadPoint || IsChangingLane || ReturnClick()) return;
        var there = Object.PointFromWorld(player.Object.Position);
        var more = pCurRoadPosID == ownLane ? 0 : ComesBack;
        // A script steers around what is ahead, and mustn't be disturbed while it does.
        var leaves = pIsRandAI ? Hides(ownLane) || !IsFree(ownLane) : Hides(ownLane) && IsFree(ownLane);
        Steer(leaves ? Beside() : ownLane);
        // Where it must stay behind him, it falls back out of the picture.
        if (pCurRoadPosID == player.pCurRoadPosID && there.Z is > 0 and < EyeReach && !player.pIsPassGame && !IsSpeedUp()) SetRelativeSpeed(FallsBack * player.GetPlayerCurSpeed());

        // Behind the finish the camera looks at the player from ahead, and he stays in his lane.
        bool Hides(int lane) => lane == player.pCurRoadPosID && (player.pIsPassGame || (there.Z > -BodyLength - more && there.Z < EyeReach + more));

        int Beside()
        {
            var away = there.X < 0 ? 1 : -1;
            foreach (var lane in (ReadOnlySpan<int>)[pCurRoadPosID, ownLane + away, ownLane - away, ownLane + 2 * away, ownLane - 2 * away])
                if (lane >= 0 && lane < Lanes.Length && !Hides(lane) && IsFree(lane)) return lane;
            return ownLane;
        }
    }

    void Steer(int lane)
    {
        if (lane < pCurRoadPosID) CallLMove(pCurRoadPosID - lane);
        else if (lane > pCurRoadPosID) CallRMove(lane - pCurRoadPosID);
    }

    /// <summary>No racer beside it, and no obstacle ahead for a while.</summary>
    bool IsFree(int lane)
    {
        var aside = Lanes[lane] - Lanes[pCurRoadPosID];
        foreach (var rival in SEHCharacterManager.Instance.pLstAIPlayer)
            if (rival != this && rival.pCurRoadPosID == lane && MathF.Abs(Object.PointFromWorld(rival.Object.Position).Z) < BodyLength) return false;
        Rays.All(inLane, Object.PointToWorld(new(aside, 1, -BodyLength)), Object.Forward, BodyLength + FreeFor * Clock.StepsPerSecond * m_curVelocity.Z, except: Object);
        foreach (var hit in inLane)
            if (hit.Object.Layer is RaceLayer.Obstacle or RaceLayer.Scenery || hit.Object.Get<BaseCollider>()?.type == PropType.SlideLane) return false;
        return true;
    }

    /// <summary>Random changes of lane, only in bends. It waits while the player stands still, and where the road has yet to be laid.</summary>
    void RandAILogic(float playerStep)
    {
        if (playerStep == 0 || !HasRoadAhead()) SetRelativeSpeed(0);
        else if (pIsRoadPoint && (m_fCurRandTime += StepTime) >= m_fRandTime)
        {
            Act(RandomHelper.GetRandom(9) switch { 2 or 3 => Left, 4 => Left + 1, 5 or 6 => Right, 7 => Right + 1, 8 => SlowDown, _ => None });
            InitRandAI();
        }
    }

    bool HasRoadAhead() => Rays.First(Object.PointToWorld(new(0, 1, RoadAhead)), -Vector3.UnitY, 100, 1 << Mover.Ground) != null;

    void Act(int action)
    {
        if (action == SlowDown || (action == WaitUp && LeadOver(Player!) > WaitsAhead))
        {
            // Plays the clip of a crash, which shows why it gets slower.
            pCharacterAnim.PlayAnim(EPlayerAnimator.Col, 1);
            ColCarSubSpeed();
            waits = action == WaitUp;
        }
        else if (catches <= action - CatchUp && LeadOver(Player!) < -BoostsBehind)
        {
            catches++;
            ResetRelativeSpeed();
            CallClickSpeedUp();
        }
        else if (LanesOf(action) is not 0 and var lanes)
        {
            ownLane = Math.Clamp(ownLane + lanes, 0, Lanes.Length - 1);
            Steer(ownLane);
        }
    }
}
