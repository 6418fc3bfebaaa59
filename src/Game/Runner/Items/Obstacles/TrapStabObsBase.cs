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
