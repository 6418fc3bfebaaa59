namespace FiveLanes.Game;

/// <summary>Switches of a debug run, set before the game starts.</summary>
public sealed class UIAllControlPanel : UIBoxBase
{
    Action<bool>? mSAction;

    /// <summary>Called once, by the start button.</summary>
    public void SetParam(Action<bool>? action) => mSAction = action;
}
