namespace FiveLanes.Game;

/// <summary>A part of the figure for trying out moves.</summary>
public abstract class RoleBase : Component
{
    protected sealed override void OnCreated() => OnCreate();
    protected sealed override void Update() => OnUpdate();
    protected sealed override void FixedUpdate() => OnFixedUpdate();
    protected sealed override void OnDestroyed() => OnRelease();

    protected virtual void OnCreate() { }
    protected virtual void OnUpdate() { }
    protected virtual void OnFixedUpdate() { }
    protected virtual void OnRelease() { }
}

public enum ERoleType { None, Move, Jump, Stop }

/// <summary>Moves the figure.</summary>
public abstract class RoleLogicBase : RoleBase
{
    protected ERoleType mERoleType { get; private set; }

    public void SetStatue(ERoleType type)
    {
        mERoleType = type;
        OnSetStatue();
    }

    protected virtual void OnSetStatue() { }
}

public enum ERoleAniType { Idle, Run }

/// <summary>Shows what the figure does.</summary>
public abstract class RoleAniBase : RoleBase
{
    protected ERoleAniType mERoleAniType { get; private set; }
    protected Animator? mAnimator => Object.Get<Animator>();

    public void SetStatue(ERoleAniType type)
    {
        mERoleAniType = type;
        OnSetStatue();
    }

    protected virtual void OnSetStatue() { }

    public bool IsExistTrigger(string triggerName) => mAnimator?.HasState(triggerName) == true;
}
