namespace FiveLanes.Game;

/// <summary>An obstacle for runners on foot.</summary>
public abstract class TrapStabObsBase : XCObstacleBase
{
    /// <summary>Goes off.</summary>
    public virtual void TriggerDown() { }
}

public sealed class StaticTrapObstacle : TrapStabObsBase;

/// <summary>Comes along the road once the runner is near.</summary>
public class DynamicTrapObstacle : TrapStabObsBase
{
    /// <summary>Along the road.</summary>
    public float mTriggerDistance = 50;

    /// <summary>Units a second, towards the runner.</summary>
    public float mMoveSpeed;

    bool mStartMove;

    protected override void OnInit()
    {
        base.OnInit();
        mStartMove = false;
    }

    protected override void OnItemUpdate(float deltaTime)
    {
        base.OnItemUpdate(deltaTime);
        if (mStartMove) MovingObstacle(deltaTime);
        else if (RoleService.Instance.GetRunningRole() is { } role) mStartMove = Math.Abs(Object.Position.Z - role.GetPos().Z) <= mTriggerDistance;
    }

    protected virtual void MovingObstacle(float deltaTime) => Object.Position -= mMoveSpeed * deltaTime * Vector3.UnitZ;
}

public sealed class RollWoodObs : DynamicTrapObstacle
{
    protected override ObstacleLogic CreateLogic() => new ML_TrapStabObsLogic(this);
}

/// <summary>Flies along a path when it goes off.</summary>
public abstract class PathTrap : TrapStabObsBase
{
    /// <summary>Its children are the points of the path.</summary>
    public SceneObject? ipath;

    /// <summary>Seconds of the flight.</summary>
    public float time = 2.5f;

    Vector3[] mPath = [];
    float mTimePass;

    protected override ObstacleLogic CreateLogic() => new ML_TrapStabObsLogic(this);

    protected override void OnInit()
    {
        base.OnInit();
        mPath = [];
    }

    public override void TriggerDown()
    {
        if (ipath == null) return;
        Vector3[] points = [Object.Position, .. ipath.Children.Select(point => point.Position)];
        if (points.Length < 2) return;
        mPath = PathHelper.PathControlPointGenerator(points);
        mTimePass = 0;
        Object.Rotation = Quaternion.Identity;
    }

    protected override void FixedUpdate()
    {
        if (mPath.Length == 0) return;
        mTimePass += TimeManager.deltaTime;
        var before = Object.Position;
        Object.Position = MathLib.Interp(mPath, Math.Min(mTimePass / time, 1));
        OnFly(Object.Position - before);
        if (mTimePass >= time) mPath = [];
    }

    protected virtual void OnFly(Vector3 way) { }
}

public sealed class MissileStabObs : PathTrap;

/// <summary>Looks along its way.</summary>
public sealed class RollStoneObs : PathTrap
{
    protected override void OnFly(Vector3 way)
    {
        if (way != Vector3.Zero) Object.Rotation = Turn.Towards(way);
    }
}
