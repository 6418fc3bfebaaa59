namespace FiveLanes.Game;

/// <summary>A state of the figure at the wheel: it leaves by itself when its clip is nearly over.</summary>
/// <param name="clip">Its name in the animator.</param>
/// <param name="next">State that follows; null: none.</param>
public abstract class MSAnimationBase(string trigger, string clip, string? next = MSAnimationDef.MSDrive) : AnimationBase(trigger)
{
    const float NearlyOver = 0.8f;

    /// <summary>Entered and not yet left.</summary>
    bool mFSMFlag;

    public override void Enter()
    {
        mFSMFlag = true;
        mBaseAnimator?.SetTrigger(GetAnimationName());
        FSMManager.Instance.RegisterNotify(this);
    }

    public override void Execute(Animator animator)
    {
        if (animator.State == clip && animator.NormalizedTime >= NearlyOver) Exit();
    }

    public override void Exit()
    {
        if (!mFSMFlag) return;
        mFSMFlag = false;
        FSMManager.Instance.UnRegisterNotify(this);
        mBaseAnimator?.ResetTrigger(GetAnimationName());
        if (next != null) FSMManager.Instance.NormalState(next);
    }
}

public sealed class MSIdleFSM() : MSAnimationBase(MSAnimationTrigger.IdleTrigger, MSAnimatorNameDefine.Idle);
public sealed class MSTurnLeftFSM() : MSAnimationBase(MSAnimationTrigger.TurnLeftTrigger, MSAnimatorNameDefine.TurnLeft);
public sealed class MSTurnRightFSM() : MSAnimationBase(MSAnimationTrigger.TurnRightTrigger, MSAnimatorNameDefine.TurnRight);
public sealed class MSCrashFSM() : MSAnimationBase(MSAnimationTrigger.CrashTrigger, MSAnimatorNameDefine.Crash);
public sealed class MSSprintStartFSM() : MSAnimationBase(MSAnimationTrigger.SprintStartTrigger, MSAnimatorNameDefine.SprintStart, MSAnimationDef.MSSprintIn);
public sealed class MSSprintInFSM() : MSAnimationBase(MSAnimationTrigger.SprintInTrigger, MSAnimatorNameDefine.SprintIn, MSAnimationDef.MSSprintOver);
public sealed class MSSprintOverFSM() : MSAnimationBase(MSAnimationTrigger.SprintOverTrigger, MSAnimatorNameDefine.SprintOver);
public sealed class MSJumpStartFSM() : MSAnimationBase(MSAnimationTrigger.JumpStartTrigger, MSAnimatorNameDefine.JumpStart, MSAnimationDef.MSJumpOver);
public sealed class MSJumpOverFSM() : MSAnimationBase(MSAnimationTrigger.JumpOverTrigger, MSAnimatorNameDefine.JumpOver);
public sealed class MSDieFSM() : MSAnimationBase(MSAnimationTrigger.DieTrigger, MSAnimatorNameDefine.Die, null);

/// <summary>Lasts until something else happens.</summary>
public sealed class MSDriveFSM() : AnimationBase(MSAnimationTrigger.DriveTrigger)
{
    public override void Enter() => mBaseAnimator?.SetTrigger(GetAnimationName());
    public override void Exit() => mBaseAnimator?.ResetTrigger(GetAnimationName());
}
