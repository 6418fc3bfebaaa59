namespace FiveLanes.Game;

public enum DLShopPage { GiftPage = 1, RolePage, PropPage, EnergyPage, WeiXinPage }

/// <summary>The runner game's shop; opened with the page to show.</summary>
public sealed class DLShopPanel : UIBoxBase;
