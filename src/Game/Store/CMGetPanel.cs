namespace FiveLanes.Game;

/// <summary>Shows the things that the player has just got.</summary>
public sealed class CMGetPanel : UIBoxBase;
