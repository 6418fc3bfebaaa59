namespace FiveLanes.Game;

/// <summary>States of a simple animated thing, which are triggers, too.</summary>
public static class SimpleAnimatorDef
{
    public const string IdleFSM = "Idle", StartFSM = "Start";
}

/// <summary>A state of a simple animated thing: its trigger stays set until another state is entered.</summary>
public class SimpleAnimatorBase(Animator baseAnimator, string TriggerName)
{
    public virtual void Enter() => baseAnimator.SetTrigger(TriggerName);
    public virtual void Exit() => baseAnimator.ResetTrigger(TriggerName);

    /// <summary>Length of the present clip in seconds.</summary>
    public virtual float GetLength() => baseAnimator.Length;
}

public sealed class Idle_AnimatorFSM(Animator baseAnimator, string TriggerName) : SimpleAnimatorBase(baseAnimator, TriggerName);

public sealed class Start_AnimatorFSM(Animator baseAnimator, string TriggerName) : SimpleAnimatorBase(baseAnimator, TriggerName);
