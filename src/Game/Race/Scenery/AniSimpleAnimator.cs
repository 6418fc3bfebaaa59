namespace FiveLanes.Game;

/// <summary>Plays the state "Idle" of an animator, and "Start" when the racer comes near. The first part of the model has it.</summary>
public sealed class AniSimpleAnimator : AniBase
{
    SimpleAnimatorBase? CurAnimator;

    Animator? ObjAnimator => Object.Children[0].Children.FirstOrDefault()?.Get<Animator>();

    public override void Init()
    {
        base.Init();
        CurAnimator = null;
        if (ObjAnimator is { } animator) ChangeStateAnimator(new Idle_AnimatorFSM(animator, SimpleAnimatorDef.IdleFSM));
    }

    public override void StartAni()
    {
        if (ObjAnimator is { } animator) ChangeStateAnimator(new Start_AnimatorFSM(animator, SimpleAnimatorDef.StartFSM));
    }

    /// <returns>Length of the present clip in seconds.</returns>
    public float ChangeStateAnimator(SimpleAnimatorBase animation)
    {
        CurAnimator?.Exit();
        CurAnimator = animation;
        animation.Enter();
        return animation.GetLength();
    }
}
