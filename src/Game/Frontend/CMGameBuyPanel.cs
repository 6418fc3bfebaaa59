namespace FiveLanes.Game;

/// <summary>Sells help for the coming endless race.</summary>
public sealed class CMGameBuyPanel : UIBoxBase
{
    /// <summary>Called once, with true, when the page hides.</summary>
    public Action<bool>? pHideAction { get; set; }
}
