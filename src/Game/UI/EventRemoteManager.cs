namespace FiveLanes.Game;

/// <summary>
/// Hands the keys of a remote control, which works like the keyboard, to the topmost of the pages that listen. Each key waits until
/// a page has been told of it once, also while none listens.
/// </summary>
public sealed class EventRemoteManager : SystemBase
{
    readonly List<IEventRemote> mNotifyList = [];

    /// <summary>Keys that no page has been told of yet: gone down, and let go.</summary>
    readonly HashSet<Key> mDown = [], mUp = [];

    static readonly Key[] All = [Key.Left, Key.Right, Key.Up, Key.Down, Key.Escape, Key.Enter];

    public static EventRemoteManager Instance => World.Current.Single<EventRemoteManager>();

    public void SetLeftArrow() => Down(Key.Left);
    public void SetRightArrow() => Down(Key.Right);
    public void SetUpArrow() => Down(Key.Up);
    public void SetDownArrow() => Down(Key.Down);
    public void SetLeftArrowUp() => Up(Key.Left);
    public void SetRightArrowUp() => Up(Key.Right);
    public void SetUpArrowUp() => Up(Key.Up);
    public void SetDownArrowUp() => Up(Key.Down);
    public void SetBackArrow() => Tap(Key.Escape);
    public void SetSureArrow() => Tap(Key.Enter);

    static void Down(Key key)
    {
        SystemManager.Instance.AddSystemBase(Instance);
        World.Current.Keys.Press(key);
    }

    static void Up(Key key) => World.Current.Keys.Release(key);

    static void Tap(Key key)
    {
        Down(key);
        Up(key);
    }

    /// <summary>The newest is the topmost.</summary>
    public void RegisterNotify(IEventRemote listener)
    {
        if (mNotifyList.Contains(listener)) return;
        mNotifyList.LastOrDefault()?.OnRemotePoint(false);
        mNotifyList.Add(listener);
        SystemManager.Instance.AddSystemBase(this);
    }

    public void UnRegisterNotify(IEventRemote listener)
    {
        if (mNotifyList.Remove(listener)) mNotifyList.LastOrDefault()?.OnRemotePoint(true);
    }

    protected override void OnSystemUpdate(float deltaTime)
    {
        foreach (var key in All)
        {
            if (World.Current.Keys.IsPressed(key)) mDown.Add(key);
            if (World.Current.Keys.IsReleased(key)) mUp.Add(key);
        }
        if (mNotifyList.LastOrDefault() is not { } top) return;
        if (mDown.Remove(Key.Left)) top.OnLeftArrow();
        if (mDown.Remove(Key.Right)) top.OnRightArrow();
        if (mDown.Remove(Key.Up)) top.OnUpArrow();
        if (mDown.Remove(Key.Down)) top.OnDownArrow();
        if (mUp.Remove(Key.Left)) top.OnLeftArrowUp();
        if (mUp.Remove(Key.Right)) top.OnRightArrowUp();
        if (mUp.Remove(Key.Up)) top.OnUpArrowUp();
        if (mUp.Remove(Key.Down)) top.OnDownArrowUp();
        // Pressed together with the back key, the confirm key waits a tick.
        if (mDown.Remove(Key.Escape)) top.OnBackArrow();
        else if (mDown.Remove(Key.Enter)) top.OnSureArrow();
    }
}
