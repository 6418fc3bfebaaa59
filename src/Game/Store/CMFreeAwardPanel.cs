namespace FiveLanes.Game;

/// <summary>A present for nothing.</summary>
public sealed class CMFreeAwardPanel : UIBoxBase;
