namespace FiveLanes.Game;

/// <summary>Is told which states an animator enters, plays and leaves.</summary>
public abstract class AnimatorListener : Component
{
    string mState = "";

    public Animator? Animator { get; set; }

    protected override void Update()
    {
        if (!Animator.Alive()) return;
        if (Animator.State != mState)
        {
            if (mState != "") OnStateExit(mState);
            OnStateEnter(mState = Animator.State);
        }
        OnStateUpdate(Animator);
    }

    protected virtual void OnStateEnter(string state) { }
    protected virtual void OnStateUpdate(Animator animator) { }
    protected virtual void OnStateExit(string state) { }
}

/// <summary>Keeps the state of the driver at the wheel.</summary>
public sealed class AnimatorCallBack : AnimatorListener
{
    static readonly Dictionary<string, EnumDataDef.MSAnimState> States = new()
    {
        [MSAnimatorNameDefine.TurnLeft] = EnumDataDef.MSAnimState.TurnLeft,
        [MSAnimatorNameDefine.TurnRight] = EnumDataDef.MSAnimState.TurnRight,
        [MSAnimatorNameDefine.Idle] = EnumDataDef.MSAnimState.Idle,
        [MSAnimatorNameDefine.Drive] = EnumDataDef.MSAnimState.Drive,
        [MSAnimatorNameDefine.Crash] = EnumDataDef.MSAnimState.Crash,
        [MSAnimatorNameDefine.SprintStart] = EnumDataDef.MSAnimState.SprintStart,
        [MSAnimatorNameDefine.JumpStart] = EnumDataDef.MSAnimState.JumpStart,
        [MSAnimatorNameDefine.Die] = EnumDataDef.MSAnimState.Die,
    };

    protected override void OnStateEnter(string state)
    {
        if (States.TryGetValue(state, out var known)) HeroManager.Instance.pHeroPlayer?.SetCurAnimState(known);
    }

    protected override void OnStateUpdate(Animator animator) => FSMManager.Instance.NotifyFSM(animator);

    protected override void OnStateExit(string state)
    {
        // A movement in several parts goes on with the next part.
        if (state is MSAnimatorNameDefine.TurnLeft or MSAnimatorNameDefine.TurnRight or MSAnimatorNameDefine.Idle or MSAnimatorNameDefine.Drive
            or MSAnimatorNameDefine.Crash or MSAnimatorNameDefine.SprintOver or MSAnimatorNameDefine.JumpOver)
            HeroManager.Instance.pHeroPlayer?.SetCurAnimState(EnumDataDef.MSAnimState.Drive);
    }
}

/// <summary>Tells a role when it just runs.</summary>
public sealed class RunCallBack : AnimatorListener
{
    protected override void OnStateEnter(string state)
    {
        if (state != RunFSM.Clip || Object.Get<Role>() is not { } role) return;
        role.pCurAnimState = EnumDataDef.AnimState.Run;
        role.StartTickBackHead();
    }

    protected override void OnStateExit(string state)
    {
        if (state == RunFSM.Clip) Object.Get<Role>()?.BackHeadTimer?.Stop();
    }
}
