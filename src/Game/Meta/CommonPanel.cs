namespace FiveLanes.Game;

/// <summary>The bar with the runner's currencies, over other pages.</summary>
public sealed class CommonPanel : UIBoxBase;
