namespace FiveLanes.Game;

/// <summary>The day's tasks.</summary>
public sealed class CMTaskPanel : UIBoxBase;
