namespace FiveLanes.Game;

/// <summary>Shows who is going to dash, then starts it.</summary>
public sealed class DLIllustrationPanel : UIBoxBase;
