namespace FiveLanes.Game;

/// <summary>Reminds of the day's present.</summary>
public sealed class CMUISignTip : UIBoxBase;
