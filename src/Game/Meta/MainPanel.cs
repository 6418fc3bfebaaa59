namespace FiveLanes.Game;

/// <summary>The front page of the runner game.</summary>
public sealed class MainPanel : UIBoxBase;
