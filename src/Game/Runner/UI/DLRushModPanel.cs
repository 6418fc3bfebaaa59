namespace FiveLanes.Game;

/// <summary>Chooses who goes on the endless run.</summary>
public sealed class DLRushModPanel : UIBoxBase;
