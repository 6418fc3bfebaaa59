namespace FiveLanes.Game;

/// <summary>Who races against whom.</summary>
public sealed class CMVSPanel : UIBoxBase
{
    /// <summary>Called once, with true, when the page hides.</summary>
    public Action<bool>? pHideAction { get; set; }
}
