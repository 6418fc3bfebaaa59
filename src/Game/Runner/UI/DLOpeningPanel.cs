namespace FiveLanes.Game;

/// <summary>The runner game's title.</summary>
public sealed class DLOpeningPanel : UIBoxBase;
