namespace FiveLanes.Game;

/// <summary>A step of the guide: the overlay shows what to do, until the player has done it.</summary>
/// <param name="group">0: none.</param>
/// <param name="endsGroup">The group is done with it.</param>
public abstract class GuideBase(int id, int group, bool endsGroup = false)
{
    public int GuideID => id;
    public int GroupID => group;
    public bool IsEndNut => endsGroup;

    protected static GuidePanel? Overlay => GameStateManager.Instance.pCurrentGS?.CreateAndGetUIPage<GuidePanel>();

    public virtual void Start() => Overlay?.Show();
    public virtual void Update(float deltaTime) { }
    public virtual void Finished() => Overlay?.Hide();

    protected void Finish() => GuideManager.Instance.FinishGuide(this);
}

/// <summary>Points at buttons of a page, one after the other, until each was clicked.</summary>
/// <param name="isDark">Nothing else can be clicked.</param>
public abstract class ButtonStep(int id, int group, UIButton[] buttons, bool endsGroup = false, bool isDark = false, string? tip = null)
    : GuideBase(id, group, endsGroup)
{
    int next;

    /// <summary>A finger from the right, for buttons at the left edge.</summary>
    protected bool FromRight { get; init; }

    public override void Start()
    {
        base.Start();
        Point();
    }

    void Point()
    {
        Overlay?.PopUpButton(buttons[next].Object, FromRight, isDark, tip);
        buttons[next].OnNextClick = OnClick;
    }

    void OnClick()
    {
        if (++next < buttons.Length) Point();
        else Finish();
    }
}

/// <summary>In a run: after a while the game stops until the player presses the button, once or more often.</summary>
/// <param name="next">The step that may follow; the page that knows its button hears of it.</param>
/// <param name="asks">For each press: seconds of the run before the game stops, and the tip.</param>
public abstract class PressStep(int id, int next, UIButton button, params (float After, string Tip)[] asks) : GuideBase(id, 1)
{
    int done;
    float waited;
    bool isAsking;

    protected virtual bool IsTime => true;

    public override void Update(float deltaTime)
    {
        // The run may have been left, and another one begun.
        if (isAsking || !button.Object.ActiveInTree) return;
        waited += deltaTime;
        if (waited < asks[done].After || !IsTime) return;
        isAsking = true;
        Overlay?.PopUpButton(button.Object, fromRight: false, isDark: true, asks[done].Tip);
        EventTriggerListener.Get(button.Object).onDown += OnPress;
        TimeManager.Instance.GamePause(button);
    }

    void OnPress(SceneObject go)
    {
        EventTriggerListener.Get(go).onDown -= OnPress;
        TimeManager.Instance.GameResume(button);
        Overlay?.UnPopButton();
        (isAsking, waited) = (false, 0);
        if (++done == asks.Length) Finish();
    }

    public override void Finished()
    {
        base.Finished();
        MessageCenter.Instance.Run(nameof(BindingDataBase.ClassType.GuideCheck), next);
    }
}
