namespace FiveLanes.Game;

/// <summary>The garage.</summary>
public sealed class CMCarPanel : UIBoxBase;
