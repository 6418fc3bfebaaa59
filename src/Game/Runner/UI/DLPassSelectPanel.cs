namespace FiveLanes.Game;

/// <summary>The map of all stages of the runner game.</summary>
public sealed class DLPassSelectPanel : UIBoxBase;
