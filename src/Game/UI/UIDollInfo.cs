namespace FiveLanes.Game;

/// <summary>The main menu's notice of the doll game.</summary>
public sealed class UIDollInfo : UIElement
{
    /// <summary>Called once with true at the next hiding.</summary>
    public Action<bool>? pHideAction { private get; set; }
}
