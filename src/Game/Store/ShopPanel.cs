namespace FiveLanes.Game;

public enum ShopPage { Physic = 1, Gold, Diamond, Gift }

/// <summary>The shop of the runner game's front page; opened with the page to show.</summary>
public sealed class ShopPanel : UIBoxBase;
