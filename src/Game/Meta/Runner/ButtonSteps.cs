namespace FiveLanes.Game;

/// <summary>Points at a button of a page.</summary>
public abstract class ButtonStep(int id, int group, Action<GuidePanel> point, bool endsGroup = false) : GuideBase(id, group, id + 1, endsGroup)
{
    public override void Start()
    {
        if (ShowPanel<GuidePanel>() is { } overlay) point(overlay);
    }
}

/// <summary>In a run: after a while the game stops until the player presses a button.</summary>
/// <param name="next">The page that knows its button hears of it.</param>
/// <param name="time">Seconds of the run before the game stops.</param>
public abstract class PressStep(int id, int next, UIButton button, float time, Action<GuidePanel> point) : GuideBase(id, 1, next)
{
    float left = time;
    bool isAsking;

    protected UIButton Button => button;

    protected virtual bool IsTime => true;

    protected override void OnUpdate(float deltaTime)
    {
        // The run may have been left, and another one begun.
        if (isAsking || !button.Object.ActiveInTree) return;
        left -= deltaTime;
        if (left > 0 || !IsTime || ShowPanel<GuidePanel>() is not { } overlay) return;
        isAsking = true;
        TimeManager.Instance.GamePause(button);
        Ask(overlay);
    }

    protected virtual void Ask(GuidePanel overlay) => point(overlay);

    /// <summary>The run goes on, and stops once more after so many seconds.</summary>
    protected void AskAgain(float after)
    {
        TimeManager.Instance.GameResume(button);
        (left, isAsking) = (after, false);
    }

    public override void Finished()
    {
        TimeManager.Instance.GameResume(button);
        base.Finished();
        MessageCenter.Instance.Run(nameof(BindingDataBase.ClassType.GuideCheck), NextGuideID);
    }
}
