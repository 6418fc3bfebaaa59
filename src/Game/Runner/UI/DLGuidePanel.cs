namespace FiveLanes.Game;

/// <summary>The runner game's lessons, over whatever else is shown.</summary>
public sealed class DLGuidePanel : UIBoxBase;
