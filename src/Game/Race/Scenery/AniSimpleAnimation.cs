namespace FiveLanes.Game;

/// <summary>
/// Plays the clip "Idle", and "Start" when the racer comes near; one that is missing is left out. The first part of the model has them.
/// </summary>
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
