namespace FiveLanes.Game;

/// <summary>A step of the guide.</summary>
public interface IGuide
{
    int GuideID { get; set; }

    /// <summary>0: none.</summary>
    int GroupID { get; set; }

    /// <summary>The step that may follow.</summary>
    int nextGuideID { get; set; }

    /// <summary>The group is done with it.</summary>
    bool IsEndNut { get; set; }

    bool Running();
    void Start();
    void Update(float deltaTime);
    void Finished();
}

/// <summary>A step that shows on the overlay what to do, until the player has done it.</summary>
public abstract class GuideBase(int id, int group, int next, bool endsGroup = false) : IGuide
{
    public delegate void FinishedHandler(bool manual);

    /// <summary>The step has ended.</summary>
    public event FinishedHandler? OnGuidFinished;

    public int GuideID { get; set; } = id;
    public int GroupID { get; set; } = group;
    public int NextGuideID { get; set; } = next;
    int IGuide.nextGuideID { get => NextGuideID; set => NextGuideID = value; }
    public bool IsEndNut { get; set; } = endsGroup;

    public virtual bool Running() => true;
    public virtual void Start() => ShowPanel<GuidePanel>();
    public void Update(float deltaTime) => OnUpdate(deltaTime);
    protected virtual void OnUpdate(float deltaTime) { }

    /// <summary>The overlay stays for another step that points at a button.</summary>
    public virtual void Finished()
    {
        OnGuidFinished?.Invoke(true);
        if (GetPanel<GuidePanel>() is { IsPointing: false } overlay) overlay.Hide();
    }

    protected void Finish() => GuideManager.Instance.FinishGuide(GuideID);

    // Pages of the present game state

    protected static T? ShowPanel<T>(object? data = null, UIBoxBase? prePanel = null) where T : UIBoxBase => UIBoxBase.Open<T>(data, prePanel);

    protected static void HidePanel<T>() where T : UIBoxBase => GetPanel<T>()?.Hide();

    /// <summary>Makes the page when it isn't there yet.</summary>
    protected static T? GetPanel<T>(object? data = null, UIBoxBase? prePanel = null) where T : UIBoxBase =>
        GameStateManager.Instance.pCurrentGS?.CreateAndGetUIPage<T>(data, prePanel);
}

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
