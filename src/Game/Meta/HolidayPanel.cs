namespace FiveLanes.Game;

/// <summary>Tasks and awards of a holiday.</summary>
public sealed class HolidayPanel : UIBoxBase;
