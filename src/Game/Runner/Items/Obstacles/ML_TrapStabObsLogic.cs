namespace FiveLanes.Game;

/// <summary>Once touched, the trap keeps beside the runner for a moment and then goes off.</summary>
public abstract class ML_TrapStabObsLogic : ObstacleLogic
{
    /// <summary>Seconds.</summary>
    const float AimTime = 1;

    /// <summary>The role it aims at, and its distance beside it.</summary>
    Role? mTarget;
    float mSide;

    protected override void OnRecycleObject() => mTarget = null;

    protected override void OnTouched()
    {
        if (mStabState == EStabState.None)
        {
            mStabState = EStabState.Attack;
            SwitchCollider(false);
            Action();
        }
        else if (mStabState == EStabState.Attack)
        {
            mStabState = EStabState.End;
            OnTouchedAgain();
        }
    }

    protected virtual void OnTouchedAgain() { }

    /// <summary>Begins to keep beside the runner.</summary>
    public void Action()
    {
        if (mTarget != null || RoleService.Instance.GetRunningRole() is not { } role) return;
        (mTarget, mSide) = (role, Thing.Position.X - role.GetPos().X);
        Do();
    }

    /// <summary>Goes off.</summary>
    public virtual void StartAnim(ParamTable? data = null)
    {
        Clips?.Play();
        (Owner as TrapStabObsBase)?.TriggerDown();
    }

    protected override void OnLogicUpdate(float deltaTime)
    {
        var before = mTimePass;
        base.OnLogicUpdate(deltaTime);
        if (mTarget == null || before >= AimTime) return;
        if (mTarget.Alive()) Thing.Position = Thing.Position with { X = mTarget.GetPos().X + mSide };
        if (mTimePass >= AimTime) StartAnim();
    }
}
