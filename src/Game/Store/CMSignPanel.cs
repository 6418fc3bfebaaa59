namespace FiveLanes.Game;

/// <summary>A present for every day's visit.</summary>
public sealed class CMSignPanel : UIBoxBase;
