namespace FiveLanes.Game;

/// <summary>The online activities, on the runner game's front page.</summary>
public sealed class ActivityGamePanel : UIBoxBase;
