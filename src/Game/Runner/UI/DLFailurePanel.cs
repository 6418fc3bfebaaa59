namespace FiveLanes.Game;

/// <summary>The end of a run that was lost.</summary>
public sealed class DLFailurePanel : UIBoxBase;
