namespace FiveLanes.Game;

/// <summary>
/// A thing on the road. Its object carries an <see cref="AniBase"/> too; child 0 is the model, and under it stand named
/// groups of volumes ("Collider", "ColliderHead", …) with a <see cref="BaseCollider"/> each.
/// </summary>
public abstract partial class ItemBase : BaseBase
{
    /// <summary>The ray that looks for road starts this high above the thing.</summary>
    const float RayHeight = 10, Ray_Check_Distance = 100;

    /// <summary>What is farther behind the player than this is out of sight.</summary>
    const float FarBehind = 200;

    public PropType type;

    /// <summary>May be removed when the builder clears the road around a place.</summary>
    public bool ClearOut = true;

    /// <summary>Stands beside the road: it goes when the racer is far away, not with the road under it.</summary>
    public bool Beside;

    Pose placed;
    float CurScheduledTime;

    /// <summary>The first: it waits for the racer to come near. The second: it is awake.</summary>
    bool PropStartTrigger, BeginMoveFlag;

    protected AniBase aniBase { get; private set; } = null!;

    /// <summary>Drives by itself, and may leave the road.</summary>
    protected virtual bool Roams => false;

    /// <summary>Distance to the racer in the last frame.</summary>
    protected float V3DISTANCE { get; private set; }

    /// <summary>Called each time the thing is placed.</summary>
    public virtual void Init()
    {
        PropStartTrigger = true;
        BeginMoveFlag = false;
        CurScheduledTime = 0;
        aniBase = Object.Get<AniBase>()!;
        aniBase.Init();
        ResetBaseData();
        placed = new(Object.Position, Object.Rotation, Object.LocalScale);
    }

    /// <param name="useScheduled">It comes back some seconds after it was taken. That is so in levels that are built whole.</param>
    public virtual void Init_Mode(bool useScheduled) => UseScheduledReset = useScheduled;

    void ResetBaseData()
    {
        if (int.TryParse(BaseData, out var number)) aniBase.ResetBaseData(number);
    }

    /// <summary>Each frame: the player's place and skill bits.</summary>
    public virtual void UpdateSectionState(float deltaTime, Vector3 pos, int state)
    {
        if (!Object.ActiveInTree)
        {
            CurScheduledTime += deltaTime;
            if (CurScheduledTime >= MaxScheduledTime) ComeBack();
            return;
        }
        V3DISTANCE = Vector3.Distance(Object.Position, pos);
        if (PropStartTrigger && V3DISTANCE < PropStartDis)
        {
            PropStartTrigger = false;
            BeginMoveFlag = true;
            aniBase.StartAni();
        }
        if (!BeginMoveFlag) return;
        // A level that is built whole keeps its road.
        if (Roams || !UseScheduledReset) RecoveryFromTheGround();
        if (UseStepTime && Object.ActiveInTree) UpdateState(deltaTime, pos, state);
    }

    /// <summary>Takes it back when its place is behind the racer, or off the road. Called each frame once it is awake.</summary>
    protected virtual void RecoveryFromTheGround()
    {
        if (IsOut() && SceneSectionManager.Instance is { UseMode: SceneSectionManager.ByMarkers } track) track.PropRecycle(Object);
    }

    void ComeBack()
    {
        CurScheduledTime = 0;
        ResetBaseData();
        placed.Put(Object);
        Object.SetActive(true);
        PropStartTrigger = true;
    }

    bool IsOut() => Beside ? V3DISTANCE > FarBehind :
        Rays.First(Object.Position + RayHeight * Vector3.UnitY, -Vector3.UnitY, Ray_Check_Distance, 1 << RaceLayer.Lane) == null;

    /// <summary>Each frame once it is awake, if it has <see cref="BaseBase.UseStepTime"/>.</summary>
    protected virtual void UpdateState(float deltaTime, Vector3 pos, int state) { }

    /// <summary>Gives a scripted thing a path to follow.</summary>
    public virtual void SetRoadPoint(List<Vector3>? roadPoint) => aniBase.SetRoadPoint(roadPoint);

    public virtual void SetFlightState(bool flag) => aniBase.SetFlightState(flag);

    /// <summary>Hit by an invincible racer.</summary>
    public virtual void FlyRecycleParent() => aniBase.FlyRecycleParent();

    /// <summary>
    /// It was touched and leaves the road, unless it is of a kind that stays. In a level that is built whole it comes back later.
    /// </summary>
    public virtual void RecycleParent()
    {
        var track = SceneSectionManager.Instance;
        // A road that grows by distance removes hidden things by itself.
        if (track is { UseMode: not SceneSectionManager.ByMarkers }) Object.SetActive(false);
        else if (TriggerMul) return;
        else if (UseScheduledReset) Object.SetActive(false);
        else track?.PropRecycle(Object);
    }
}
