namespace FiveLanes.Game;

/// <summary>Sells helpers for the coming run.</summary>
public sealed class DLPassSelectProp : UIBoxBase;
