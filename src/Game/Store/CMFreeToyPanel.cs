namespace FiveLanes.Game;

/// <summary>Announces free toys.</summary>
public sealed class CMFreeToyPanel : UIBoxBase;
