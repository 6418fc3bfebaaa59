namespace FiveLanes.Game;

/// <summary>What the player sees in the battle space.</summary>
public sealed class BattleSpacePanel : UIBoxBase;
