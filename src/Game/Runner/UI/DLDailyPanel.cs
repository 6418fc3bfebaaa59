namespace FiveLanes.Game;

/// <summary>Rewards of the runner game's first seven days.</summary>
public sealed class DLDailyPanel : UIBoxBase;
