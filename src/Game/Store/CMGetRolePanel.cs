namespace FiveLanes.Game;

/// <summary>Shows the roles that the player has just got, one after another.</summary>
public sealed class CMGetRolePanel : UIBoxBase;
