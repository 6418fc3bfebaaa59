namespace FiveLanes.Game;

/// <summary>The runner game's complaint form.</summary>
public sealed class DLTouSuPanel : UIBoxBase;
