namespace FiveLanes.Game;

/// <summary>The run stands still until the player goes on, starts it over or goes home.</summary>
public sealed class DLPausePanel : UIBoxBase;
