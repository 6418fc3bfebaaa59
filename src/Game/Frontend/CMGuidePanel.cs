namespace FiveLanes.Game;

/// <summary>Shows a new player around.</summary>
public sealed class CMGuidePanel : UIBoxBase;
