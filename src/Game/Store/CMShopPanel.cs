namespace FiveLanes.Game;

/// <summary>The shop.</summary>
public sealed class CMShopPanel : UIBoxBase;
