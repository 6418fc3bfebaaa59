namespace FiveLanes.Game;

/// <summary>Offers to go on after the end of an endless race.</summary>
public sealed class CMRebornPanel : UIBoxBase;
