namespace FiveLanes.Game;

/// <summary>Name and picture of the player on the endless race's board.</summary>
public sealed class CMRankEditorPanel : UIBoxBase;
