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
    protected override ObstacleLogic CreateLogic() => new ML_RollWoodObs();
}

/// <summary>Flies along a path when it goes off.</summary>
public abstract class PathTrap : TrapStabObsBase
{
    /// <summary>Its children are the points of the path.</summary>
    public SceneObject? ipath;

    /// <summary>Seconds of the flight.</summary>
    public float time = 2.5f;

    Vector3[] mPath = [];
    float mFlightTime, mTimePass;

    protected override void OnInit()
    {
        base.OnInit();
        mPath = [];
    }

    public override void TriggerDown()
    {
        if (ipath != null) GoPath([.. ipath.Children.Select(point => point.Position)], time);
    }

    /// <summary>Flies from its place along these points.</summary>
    /// <param name="time">Seconds.</param>
    public void GoPath(Vector3[] pathPoints, float time)
    {
        if (pathPoints.Length == 0) return;
        mPath = PathHelper.PathControlPointGenerator([Object.Position, .. pathPoints]);
        (mFlightTime, mTimePass) = (time, 0);
        Object.Rotation = Quaternion.Identity;
    }

    protected override void FixedUpdate()
    {
        if (mPath.Length == 0) return;
        mTimePass += TimeManager.deltaTime;
        var before = Object.Position;
        Object.Position = MathLib.Interp(mPath, Math.Min(mTimePass / mFlightTime, 1));
        OnFly(Object.Position - before);
        if (mTimePass >= mFlightTime) mPath = [];
    }

    protected virtual void OnFly(Vector3 way) { }
}

public sealed class MissileStabObs : PathTrap
{
    protected override ObstacleLogic CreateLogic() => new ML_MissileObs();
}

/// <summary>Looks along its way.</summary>
public sealed class RollStoneObs : PathTrap
{
    protected override ObstacleLogic CreateLogic() => new ML_RollStoneObs();

    protected override void OnFly(Vector3 way)
    {
        if (way != Vector3.Zero) Object.Rotation = Turn.Towards(way);
    }
}
