namespace FiveLanes.Game;

/// <summary>The result of a race.</summary>
public sealed class CMVictoryPanel : UIBoxBase;
