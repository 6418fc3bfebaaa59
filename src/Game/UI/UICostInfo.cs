namespace FiveLanes.Game;

/// <summary>Coins, diamonds and stamina on top of a page, each with a button to the shop.</summary>
public sealed class UICostInfo : UIElement, IUpdateInfo
{
    public void UpdatePlayerInfo(RCPlayerData pd) { }
    public void HideBtnPlus(bool value) { }

    /// <summary>Opens the shop: 2 coins and diamonds, 3 stamina.</summary>
    public void CommonShop(int index) { }
}
