namespace FiveLanes.Game;

// What the car touches, and paths that lead it off its lanes.
public abstract partial class CarAIBase
{
    /// <summary>Part of its acceleration that a car keeps when it runs into another.</summary>
    const float CrashedAcceleration = 0.1f;

    protected readonly List<WayPoint> mPathList = [];
    protected int mPathingIndex;
    protected float mPathingTime;

    /// <summary>Leads the car along points instead of the road.</summary>
    public void SetPathing(List<WayPoint> list)
    {
        mPathingIndex = 0;
        mPathingTime = 0;
        mPathList.Clear();
        if (list.Count == 0)
        {
            Logger.Error("Path count = 0");
            return;
        }
        mPathList.AddRange(list);
        pIsPathing = true;
    }

    protected virtual void ProcessPathing(float deltaTime) { }

    void Process_CollisionData()
    {
        foreach (var contact in pAttachCar.pFrameCollisionData) Process(contact);
    }

    void Process(CollisionData contact)
    {
        switch (contact.Layer)
        {
            case LayerDefine.LAYER_TRAMPOLINE_INDEX when contact.mIsTrigger: Process_Trampoline(); break;
            case LayerDefine.LAYER_OBSTACLE_INDEX when contact.mIsTrigger: Process_Obstacle(contact); break;
            case LayerDefine.LAYER_CHARACTER_INDEX or LayerDefine.LAYER_OBSTACLE_INDEX when !contact.mIsTrigger: Process_Crash(contact); break;
            case LayerDefine.LAYER_GROUND_INDEX when !contact.mIsTrigger: Process_HitGround(); break;
            case LayerDefine.LAYER_WALL_INDEX when !contact.mIsTrigger: Dodge(SeenFromCar(contact)); break;
            case LayerDefine.LAYER_AIR_PLATFORM_INDEX when !contact.mIsTrigger: Process_HitAirPlatform(); break;
        }
    }

    protected virtual void Process_Trampoline() { }
    protected virtual void Process_Obstacle(CollisionData cd) { }
    protected virtual void Process_HitGround() { }
    protected virtual void Process_HitAirPlatform() { }

    /// <summary>Back on the ground after a jump.</summary>
    protected virtual void Process_EndTrampoline() { }

    /// <summary>Back on the ground after a fall.</summary>
    protected virtual void Process_FallDown() { }

    Vector3 SeenFromCar(CollisionData cd) => Car.PointFromWorld(cd.mCollider.Object.Position);

    protected virtual void Process_Crash(CollisionData cd)
    {
        if (cd.mTargetCarBase == null) return;
        var place = SeenFromCar(cd);
        if (place.Z > 0) OnCollisionFront(place, cd);
        else OnCollisionBack(place, cd);
    }

    /// <summary>Ran into another car: slower, and out of its way.</summary>
    protected virtual void OnCollisionFront(Vector3 toLocalPos, CollisionData cd)
    {
        if (IsInvicibleState()) return;
        Dodge(toLocalPos);
        pCurrentAccVelocity *= RoadDefine.CAR_COLLISION_REDUCTION;
        ReductionSpeed(CrashedAcceleration);
    }

    /// <summary>Was hit from behind: pushed on.</summary>
    protected virtual void OnCollisionBack(Vector3 toLocalPos, CollisionData cd)
    {
        Dodge(toLocalPos);
        AddCrashVelocity(RoadDefine.CAR_COLLISION_ADDITION * cd.mCurrentVelocity);
    }

    /// <summary>Changes to the lane away from what it touched, unless that is right behind.</summary>
    void Dodge(Vector3 toLocalPos)
    {
        var behind = toLocalPos != Vector3.Zero && Vector3.Normalize(toLocalPos).Z < RoadDefine.BACK_SIDE_COLLISION_DOT;
        ChangeLine(behind ? 0 : toLocalPos.X >= 0 ? -1 : 1);
    }
}
