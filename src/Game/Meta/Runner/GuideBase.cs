namespace FiveLanes.Game;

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

    public static void PopUpButton(UIButton button) => GetPanel<GuidePanel>()?.PopUpButton(button.Object);
    public static void UnPopButton(UIButton button) => GetPanel<GuidePanel>()?.UnPopButton(button.Object);

    // Pages of the present game state

    protected static T? ShowPanel<T>(object? data = null, UIBoxBase? prePanel = null) where T : UIBoxBase => UIBoxBase.Open<T>(data, prePanel);

    protected static void HidePanel<T>() where T : UIBoxBase => GetPanel<T>()?.Hide();

    /// <summary>Makes the page when it isn't there yet.</summary>
    protected static T? GetPanel<T>(object? data = null, UIBoxBase? prePanel = null) where T : UIBoxBase =>
        GameStateManager.Instance.pCurrentGS?.CreateAndGetUIPage<T>(data, prePanel);
}
