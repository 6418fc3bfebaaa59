namespace FiveLanes.Game;

/// <summary>The title.</summary>
public sealed class CMStartPanel : UIBoxBase;
