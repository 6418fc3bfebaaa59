namespace FiveLanes.Game;

/// <summary>The runner game's roles, and how far each has grown.</summary>
public sealed class CharacterPanel : UIBoxBase;
