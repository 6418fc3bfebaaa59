namespace FiveLanes.Game;

/// <summary>Music and sound.</summary>
public sealed class CMSettingPanel : UIBoxBase;
