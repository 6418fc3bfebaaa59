namespace FiveLanes.Game;

/// <summary>The offer to go on after a lost run.</summary>
public sealed class DLReBornPanel : UIBoxBase;
