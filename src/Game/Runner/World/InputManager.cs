namespace FiveLanes.Game;

public enum EInputKey { None, Left, Right, Forward, Back }

public interface IInputControl
{
    void OnKeyDown(EInputKey key);
    /// <summary>Reported again while it was down.</summary>
    void OnKeyPress(EInputKey key);
    void OnKeyUp(EInputKey key);
}

/// <summary>Collects the runner's keys and calls the listeners once a frame, with the last state of each key.</summary>
public sealed class InputManager : SystemBase
{
    enum State { Up, Down, Held }

    readonly (State State, bool NeedNotify)[] mInput = new (State, bool)[Enum.GetValues<EInputKey>().Length];
    readonly NotifyList<IInputControl> mNotifyList = new();

    public static InputManager Instance => World.Current.Single<InputManager>();

    public void RegisterNotify(IInputControl inputCtrl) => mNotifyList.AddListener(inputCtrl);
    public void UnregisterNotify(IInputControl inputCtrl) => mNotifyList.RemoveListener(inputCtrl);

    public void OnKeyDown(EInputKey key)
    {
        if (Enum.IsDefined(key)) mInput[(int)key] = (mInput[(int)key].State == State.Up ? State.Down : State.Held, true);
    }

    public void OnKeyUp(EInputKey key)
    {
        if (Enum.IsDefined(key) && mInput[(int)key].State != State.Up) mInput[(int)key] = (State.Up, true);
    }

    protected override void OnSystemUpdate(float deltaTime)
    {
        for (var key = EInputKey.None; (int)key < mInput.Length; key++)
        {
            var (state, needNotify) = mInput[(int)key];
            if (!needNotify) continue;
            mInput[(int)key].NeedNotify = false;
            Tell(key, state);
        }
    }

    void Tell(EInputKey key, State state) => mNotifyList.Notify((key, state), static (listener, now) =>
    {
        if (now.state == State.Down) listener.OnKeyDown(now.key);
        else if (now.state == State.Held) listener.OnKeyPress(now.key);
        else listener.OnKeyUp(now.key);
    });
}
