namespace FiveLanes.Game;

/// <summary>Sells a package of the runner game's shop.</summary>
public sealed class RolePackagePanel : UIBoxBase;
