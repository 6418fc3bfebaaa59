namespace FiveLanes.Game;

/// <summary>What the player sees during a run.</summary>
public sealed class DLGamePanel : UIBoxBase;
