namespace FiveLanes.Game;

/// <summary>The end of a run that was won.</summary>
public sealed class DLVictoryPanel : UIBoxBase;
