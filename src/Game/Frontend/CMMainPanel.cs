namespace FiveLanes.Game;

/// <summary>The main menu.</summary>
public sealed class CMMainPanel : UIBoxBase;
