namespace FiveLanes.Game;

/// <summary>The runner game's settings.</summary>
public sealed class DLSettingPanel : UIBoxBase;
