namespace FiveLanes.Game;

/// <summary>The race stands still.</summary>
public sealed class CMPausePanel : UIBoxBase;
