namespace FiveLanes.Game;

public enum EGestureType { None, Up, Down, Left, Right, DoubleTap }

public interface IGesture
{
    void onDoGesture(EGestureType gesture);
}

/// <summary>Turns strokes of a finger into the runner's moves.</summary>
public sealed class PlayerControlManager : SystemBase
{
    readonly NotifyList<IGesture> mNotifyList = new();

    public static PlayerControlManager Instance => World.Current.Single<PlayerControlManager>();

    public EGestureType pGesture { get; set; }

    public void SetControllable(bool control) { }
    public void RegisterNotify(IGesture notify) => mNotifyList.AddListener(notify);
    public void UnRegisterNotify(IGesture notify) => mNotifyList.RemoveListener(notify);
}
