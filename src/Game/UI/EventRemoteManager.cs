namespace FiveLanes.Game;

/// <summary>
/// Hands the keys of a remote control to the topmost of the pages that listen. They arrive as those of a keyboard, see
/// <see cref="UICommunicator"/>.
/// </summary>
public sealed class EventRemoteManager : SystemBase
{
    readonly List<IEventRemote> mNotifyList = [];

    /// <summary>Pressed together with the back key, the confirm key waits a tick.</summary>
    bool SureArrowAvailable;

    public static EventRemoteManager Instance => World.Current.Single<EventRemoteManager>();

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
        if (mNotifyList.LastOrDefault() is not { } top) return;
        var keys = World.Current.Keys;
        if (keys.IsPressed(Key.Left)) top.OnLeftArrow();
        if (keys.IsPressed(Key.Right)) top.OnRightArrow();
        if (keys.IsPressed(Key.Up)) top.OnUpArrow();
        if (keys.IsPressed(Key.Down)) top.OnDownArrow();
        if (keys.IsReleased(Key.Left)) top.OnLeftArrowUp();
        if (keys.IsReleased(Key.Right)) top.OnRightArrowUp();
        if (keys.IsReleased(Key.Up)) top.OnUpArrowUp();
        if (keys.IsReleased(Key.Down)) top.OnDownArrowUp();
        SureArrowAvailable |= keys.IsPressed(Key.Enter);
        if (keys.IsPressed(Key.Escape) || keys.IsPressed(Key.Backspace)) top.OnBackArrow();
        else if (SureArrowAvailable)
        {
            SureArrowAvailable = false;
            top.OnSureArrow();
        }
    }
}
