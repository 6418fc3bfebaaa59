namespace FiveLanes.Game;

public enum EInputKey { None, Left, Right, Forward, Back }

public interface IInputControl
{
    void OnKeyDown(EInputKey key);
    void OnKeyPress(EInputKey key);
    void OnKeyUp(EInputKey key);
}

/// <summary>Turns keys into the moves of the runner's car.</summary>
public sealed class InputManager : SystemBase
{
    readonly NotifyList<IInputControl> mNotifyList = new();

    public static InputManager Instance => World.Current.Single<InputManager>();

    public void RegisterNotify(IInputControl inputCtrl) => mNotifyList.AddListener(inputCtrl);
    public void UnregisterNotify(IInputControl inputCtrl) => mNotifyList.RemoveListener(inputCtrl);
    public void OnKeyDown(EInputKey key) { }
    public void OnKeyUp(EInputKey key) { }
}
