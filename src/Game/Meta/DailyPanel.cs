namespace FiveLanes.Game;

/// <summary>The rewards of the days, on the runner game's front page.</summary>
public sealed class DailyPanel : UIBoxBase;
