namespace FiveLanes.Game;

/// <summary>Shows what the player has got, and closes by itself.</summary>
public sealed class DLGetPropPanel : UIBoxBase;
