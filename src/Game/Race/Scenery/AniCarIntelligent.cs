namespace FiveLanes.Game;

/// <summary>
/// Traffic: stands or drives, follows bends, changes to a free lane, swallows what is in front of it, drops rubbish, and flies off
/// when a racer with a shield hits it. Its number is its speed. It moves in the physics step.
/// </summary>
public sealed class AniCarIntelligent : AniScriptBase
{
    /// <summary>A smaller number means that it stands.</summary>
    const float MinSpeed = 3;

    /// <summary>Tags. Racers that look ahead only overtake a driving car.</summary>
    const string StaticCarTag = "NormalCar", MoveCarTag = "Car";

    /// <summary>A leg of a path ends this many seconds early.</summary>
    const float LegEnd = 0.1f;

    /// <summary>When it flies off, its speed grows by this in each step, and it is gone after this many steps.</summary>
    const float FlyGrowth = 0.01f, FlySteps = 100;

    const float SAME_KIND_DIC = 2, FlashingTime = 0.5f, CrossFlashInterval = 0.04f;
    const float MaxTrashTime = 2;
    const int MaxTrashCount = 3;

    /// <summary>Seconds between two searches for a better lane, and how far ahead it looks.</summary>
    const float MaxInterlligentTime = 2, DETECTION_DIC = 80;
    static readonly Vector3 Eye = new(0, 2, 0);

    public bool EatSameKind = true;
    /// <summary>Growth for each vehicle that it swallows, and its largest size.</summary>
    public float ScaleUnit = 0.5f, MaxScale = 2;
    /// <summary>Looks for free lanes.</summary>
    public bool UseIntelligent;
    public bool UseTrash;
    public int TrashID = 40056;
    /// <summary>Units per step, when it flies off.</summary>
    public float FlySpeed = 0.5f;

    bool BeginFlag, mFlyFlag, startFlashing;
    int state;
    float mFlySpeed;
    Vector3 mFlyDir;
    float curScale, curFlashingTime, CurTrashTime, CurInterlligentTime;
    int CurTrashCount;

    // The path through a bend: the point it heads for, and seconds spent and planned for this leg.
    List<Vector3>? m_lstRoadPoints;
    int m_CurRoadPointID;
    float m_CurRoadPointTime, m_RoadPointTime;

    SceneObject Model => Object.Children[0];

    public override void Init()
    {
        base.Init();
        BeginFlag = startFlashing = false;
        EndRoadPoint();
        curScale = 1;
        CurTrashTime = CurInterlligentTime = CurTrashCount = 0;
        Blink(true);
        SetFlightState(false);
    }

    public override void ResetBaseData(int baseData)
    {
        var drives = Math.Abs(baseData) >= MinSpeed;
        Speed = drives ? baseData : 0;
        Object.Tag = drives ? MoveCarTag : StaticCarTag;
        mFlyFlag = false;
        Model.LocalRotation = Quaternion.Identity;
    }

    public override void SetFlightState(bool flag) => Model.Find("FlightEffect")?.SetActive(flag);

    public override void UpdateBehaviour(float deltaTime, Vector3 pos, int state)
    {
        this.state = state;
        BeginFlag = true;
    }

    protected override void FixedUpdate()
    {
        if (!BeginFlag || state.Has(RoleSkills.Stop)) return;
        if (mFlyFlag) Fly();
        else if (Speed != 0)
        {
            MoveLogic(Speed);
            RoadPointLogic();
            GroudLogic();
            if (EatSameKind) EatTheSameKindLogic();
            if (UseTrash) TrashLogic();
            if (UseIntelligent) InterlligentLogic();
        }
    }

    public override void FlyRecycleParent()
    {
        mFlyFlag = true;
        mFlySpeed = FlySpeed;
        mFlyDir = new(RandomHelper.GetRandom(-2f, 2f), 1, 3);
        Model.LocalEuler = new(RandomHelper.GetRandom(10, 30), 0, 0);
    }

    void Fly()
    {
        mFlySpeed += FlyGrowth;
        if (mFlySpeed > FlySpeed + FlySteps * FlyGrowth) Object.Get<ItemBase>()?.RecycleParent();
        Model.LocalRotation *= Turn.FromEuler(0, 15, 0);
        Object.Position += Vector3.Transform(mFlyDir, Object.Rotation) * mFlySpeed;
    }

    // Bends

    public override void SetRoadPoint(List<Vector3>? roadPoint)
    {
        if (roadPoint is not { Count: > 0 }) return;
        m_lstRoadPoints = roadPoint;
        m_CurRoadPointID = 0;
        NextPoint();
    }

    /// <summary>It leaves its path and drives straight on.</summary>
    public void EndRoadPoint() => m_lstRoadPoints = null;

    void NextPoint()
    {
        if (++m_CurRoadPointID >= m_lstRoadPoints!.Count) { EndRoadPoint(); return; }
        m_CurRoadPointTime = 0;
        m_RoadPointTime = Vector3.Distance(Object.Position, m_lstRoadPoints[m_CurRoadPointID]) / Speed;
    }

    void RoadPointLogic()
    {
        if (m_lstRoadPoints == null) return;
        Object.LookAt(m_lstRoadPoints[m_CurRoadPointID] with { Y = Object.Position.Y });
        m_CurRoadPointTime += TimeManager.deltaTime;
        if (m_CurRoadPointTime >= m_RoadPointTime - LegEnd) NextPoint();
    }

    // Swallows other traffic

    void EatTheSameKindLogic()
    {
        if (PhysicsCheck(new(0, 0, 10), Vector3.UnitZ, SAME_KIND_DIC, RaceLayer.Scenery)?.Object.Get<ItemBase>() is { } eaten)
        {
            eaten.RecycleParent();
            if (curScale < MaxScale)
            {
                curScale += ScaleUnit;
                curFlashingTime = 0;
                startFlashing = true;
            }
        }
        if (!startFlashing) return;
        curFlashingTime += TimeManager.deltaTime;
        startFlashing = curFlashingTime <= FlashingTime;
        if (!startFlashing) Object.LocalScale = new(curScale);
        Blink(!startFlashing || curFlashingTime % (2 * CrossFlashInterval) > CrossFlashInterval);
    }

    void Blink(bool shown)
    {
        if (BlinkingRenderer != null) BlinkingRenderer.Enabled = shown;
    }

    void TrashLogic()
    {
        if (CurTrashCount >= MaxTrashCount || (CurTrashTime += TimeManager.deltaTime) <= MaxTrashTime) return;
        CurTrashTime = 0;
        CurTrashCount++;
        if (PathOf(TrashID) is { } path) SceneSectionManager.Instance?.AddProp($"{TrashID}", path, Object.Position + new Vector3(0, 3, -3));
    }

    // Looks for a free lane

    void InterlligentLogic()
    {
        if (mScriptState is ScriptState.CutToLeft or ScriptState.CutToRight) MoveAction(Way(mScriptState), Speed);
        CurInterlligentTime += TimeManager.deltaTime;
        if (CurInterlligentTime < MaxInterlligentTime) return;
        CurInterlligentTime = 0;
        var front = EffectiveRoad(Vector3.UnitZ, RaceLayer.Obstacle);
        if (front != 0) EffectiveRoadMatchData(front, EffectiveRoad(-Vector3.UnitZ, RaceLayer.Scenery));
    }

    /// <summary>Changes to one of the lanes that are free before and behind, unless its own is one of them.</summary>
    public void EffectiveRoadMatchData(int _front, int _rear)
    {
        var free = _front & _rear;
        if (free == 0 || (free & 1 << ItSelf) != 0) return;
        var channels = Enumerable.Range(LeftSelf4, RightSelf4 + 1).Where(channel => (free & 1 << channel) != 0).ToList();
        LeftRightChoose(channels[RandomHelper.GetRandom(channels.Count)]);
    }

    /// <summary>
    /// The lanes that are free in a direction, as bits from <see cref="AniBase.LeftSelf4"/> to <see cref="AniBase.RightSelf4"/>. In its
    /// own lane it looks from 10 units away on, in others from beside it.
    /// </summary>
    public int EffectiveRoad(Vector3 dir, int layer)
    {
        var own = GetUnderRoadNum();
        if (own == RoadInitNameID) return 0;
        var free = 0;
        for (var lane = RoadMostLeftNameID; lane <= RoadMostRightNameID; lane++)
        {
            var from = lane == own ? 10 * dir : new((lane - own) * mRoadInterval, 0, 0);
            if (PhysicsCheck(from + Eye, dir, DETECTION_DIC, layer) == null) free |= 1 << (ItSelf + lane - own);
        }
        return free;
    }

    /// <summary>Changes to the lane of this bit; any other number does nothing.</summary>
    public void LeftRightChoose(int _channel)
    {
        if (_channel is >= LeftSelf4 and < ItSelf) ChangeLane(ScriptState.CutToLeft, ItSelf - _channel);
        else if (_channel is > ItSelf and <= RightSelf4) ChangeLane(ScriptState.CutToRight, _channel - ItSelf);
    }
}
