namespace FiveLanes.Game;

/// <summary>A stage for scratch tickets.</summary>
public sealed class UIScratchSceneImageUnit : CameraSet
{
    string mCurrentTrigger = "";

    public void CreateUnit()
    {
        Place("Prefabs/Gambling/wutai", new(-0.3f, -2.3f, 32.1f), new(-80.14f, 180, 0));
        Role = Place("Prefabs/Gambling/1101", new(-0.3f, -0.97f, 20), new(0, 180, 0))?.Get<Animator>();
        DoIdle();
    }

    public void DoIdle() => SetAniamtorTrigger("DoIdle");
    public void DoWin() => SetAniamtorTrigger("DoWin");
    public void DoLose() => SetAniamtorTrigger("DoLose");

    /// <summary>Replaces the trigger that was set before.</summary>
    public void SetAniamtorTrigger(string name)
    {
        Role?.ResetTrigger(mCurrentTrigger);
        Role?.SetTrigger(name);
        mCurrentTrigger = name;
    }
}
