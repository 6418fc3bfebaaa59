namespace FiveLanes.Game;

/// <summary>Chooses the race and its difficulty.</summary>
public sealed class CMLevelPanel : UIBoxBase;
