namespace FiveLanes.Game;

/// <summary>The bar with the runner's currencies, over other pages; each leads to its page of the shop.</summary>
public sealed class CommonPanel : UIBoxBase
{
    const int OwnGold = 10041, OwnDiamond = 10042;

    UIText? GoldNum, DiamondNum;

    public override void OnCreate()
    {
        base.OnCreate();
        GoldNum = GetElement<UIText>("BarInfo/GoldBtn/Num");
        DiamondNum = GetElement<UIText>("BarInfo/DiamondBtn/Num");
        GetButton("BarInfo/GoldBtn", () => Open<ShopPanel>(ShopPage.Gold));
        GetButton("BarInfo/DiamondBtn", () => Open<ShopPanel>(ShopPage.Diamond));
        GetButton("BarInfo/EnergyBtn", () => Open<ShopPanel>(ShopPage.Physic));
    }

    public override void OnShow()
    {
        base.OnShow();
        InfoRefresh(DataCenter.Instance.PlayerData);
        BindingWatcher.Instance.Watch(BindingDataBase.ClassType.PlayeData, InfoRefresh);
    }

    public override void OnHide()
    {
        base.OnHide();
        BindingWatcher.Instance.UnWatch(BindingDataBase.ClassType.PlayeData, InfoRefresh);
    }

    void InfoRefresh(object player)
    {
        var own = ((PlayerData)player).PropDataInfo;
        GoldNum?.SetText(own.GetValueOrDefault(OwnGold));
        DiamondNum?.SetText(own.GetValueOrDefault(OwnDiamond));
    }
}
