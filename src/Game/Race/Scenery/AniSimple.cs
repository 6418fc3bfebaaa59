namespace FiveLanes.Game;

// Things that play "Idle", and "Start" when the racer comes near. The first part of the model has the clips.

/// <summary>With plain clips; one that is missing is left out.</summary>
public sealed class AniSimpleAnimation : AniBase
{
    public override void Init()
    {
        base.Init();
        PlayAni(SimpleAnimatorDef.IdleFSM);
    }

    public override void StartAni() => PlayAni(SimpleAnimatorDef.StartFSM);

    public void PlayAni(string name)
    {
        if (Object.Children[0].Children.FirstOrDefault()?.Get<ClipPlayer>() is { } clips && clips.Names.Contains(name)) clips.Play(name);
    }
}

/// <summary>With an animator's states.</summary>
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

/// <summary>Switches the animators of a driver on foot.</summary>
public sealed class Ani4101Foot : Component
{
    public Animator[] Animator = [];

    public void ActiveAnimator() => Switch(true);
    public void DeActiveAnimator() => Switch(false);

    void Switch(bool on)
    {
        foreach (var animator in Animator) animator.Enabled = on;
    }
}
