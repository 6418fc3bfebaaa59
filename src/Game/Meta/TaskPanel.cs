namespace FiveLanes.Game;

/// <summary>The runner game's tasks; opened with 0 for those of the day, 2 for those of growing up.</summary>
public sealed class TaskPanel : UIBoxBase;
