namespace FiveLanes.Game;

/// <summary>Once touched, the trap keeps beside the runner for a moment and then goes off.</summary>
public abstract class ML_TrapStabObsLogic : ObstacleLogic
{
    /// <summary>Seconds.</summary>
    const float AimTime = 1;

    /// <summary>It keeps beside the runner, at this distance.</summary>
    bool mAction;
    float mSide;

    protected override void OnLogicInit()
    {
        base.OnLogicInit();
        if (Owner is not TrapStabObsBase) Logger.Error("Error Behaviour attach at " + Thing.Name);
    }

    protected override void OnRecycleObject() => mAction = false;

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
        if (mAction || RoleService.Instance.GetRunningRole() is not { } role) return;
        (mAction, mSide) = (true, Thing.Position.X - role.GetPos().X);
        Do();
    }

    /// <summary>Moves beside the runner.</summary>
    public virtual void UpdatePos(ParamTable? data = null)
    {
        if (RoleService.Instance.GetRunningRole() is { } role) Thing.Position = Thing.Position with { X = role.GetPos().X + mSide };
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
        if (!mAction || before >= AimTime) return;
        UpdatePos();
        if (mTimePass >= AimTime) StartAnim();
    }
}
