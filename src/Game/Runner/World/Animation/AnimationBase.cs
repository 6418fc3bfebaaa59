namespace FiveLanes.Game;

/// <summary>
/// A state of a figure: it asks the figure's animator for a clip. The present state exits before the next one
/// enters, also when they are the same.
/// </summary>
/// <param name="trigger">Sets it off in the animator.</param>
public abstract class AnimationBase(string trigger = "")
{
    /// <summary>The trigger; empty for a state that picks its clip when it begins.</summary>
    public string GetAnimationName() => trigger;

    protected Animator? mBaseAnimator { get; private set; }

    public void SetAnimator(Animator? animator) => mBaseAnimator = animator;

    public virtual void Enter() { }

    /// <summary>Each frame of the animator, for states that <see cref="FSMManager"/> knows.</summary>
    public virtual void Execute(Animator animator) { }
    public virtual void Exit() { }
}
