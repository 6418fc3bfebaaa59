namespace FiveLanes.Game;

public enum DLActivityPage { Activity01 = 1, Activity02, Activity03, Activity04, Activity05 }

/// <summary>The runner game's activities; opened with the one to show.</summary>
public sealed class DLActiviyPanel : UIBoxBase;
