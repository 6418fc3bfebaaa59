namespace FiveLanes.Game;

/// <summary>
/// Hands the keys of a remote control, which works like the keyboard, to the topmost of the pages that listen. Each key of the remote
/// control waits until a page has been told of it once, also while none listens.
/// </summary>
public sealed class EventRemoteManager : SystemBase
{
    readonly NotifyList<IEventRemote> mNotifyList = new();

    /// <summary>Keys that no page has been told of yet: gone down, and let go.</summary>
    readonly HashSet<Key> mDown = [], mUp = [];

    /// <summary>Sent by the remote control and not let go yet.</summary>
    readonly HashSet<Key> mSent = [];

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

    void Down(Key key)
    {
        mSent.Add(key);
        SystemManager.Instance.AddSystemBase(this);
        World.Current.Keys.Press(key);
    }

    static void Up(Key key) => World.Current.Keys.Release(key);

    void Tap(Key key)
    {
        Down(key);
        Up(key);
    }

    IEventRemote? Top => mNotifyList[mNotifyList.Count - 1];

    /// <summary>The newest is the topmost.</summary>
    public void RegisterNotify(IEventRemote listener)
    {
        var (top, count) = (Top, mNotifyList.Count);
        mNotifyList.AddListener(listener);
        if (mNotifyList.Count == count) return;
        top?.OnRemotePoint(false);
        SystemManager.Instance.AddSystemBase(this);
    }

    public void UnRegisterNotify(IEventRemote listener)
    {
        var count = mNotifyList.Count;
        mNotifyList.RemoveListener(listener);
        if (mNotifyList.Count < count) Top?.OnRemotePoint(true);
    }

    /// <summary>Removals wait from here to <see cref="EndNotify"/>, which tells nobody that he is the topmost now.</summary>
    public void BeginNotify() => mNotifyList.BeginNotify();
    public void EndNotify() => mNotifyList.EndNotify();

    protected override void OnSystemUpdate(float deltaTime)
    {
        var (top, keys) = (Top, World.Current.Keys);
        foreach (var key in All.Where(key => top != null || mSent.Contains(key)))
        {
            if (keys.IsPressed(key)) mDown.Add(key);
            if (!keys.IsReleased(key)) continue;
            mUp.Add(key);
            mSent.Remove(key);
        }
        if (top == null) return;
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
