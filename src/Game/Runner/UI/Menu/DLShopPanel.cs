namespace FiveLanes.Game;

public enum DLShopPage { GiftPage = 1, RolePage, PropPage, EnergyPage, WeiXinPage }

/// <summary>The runner game's shop; opened with the page to show.</summary>
public sealed class DLShopPanel : DLGoodsPanel
{
    /// <summary>Offers that come once.</summary>
    static readonly int[] SoldOnce = [14, 15, 22];

    /// <summary>Goods for real money and the purchases that pay for them.</summary>
    static readonly Dictionary<int, int> Orders = new()
    {
        [11] = 12, [12] = 13, [13] = 14, [14] = 15, [15] = 16, [21] = 9, [22] = 11, [23] = 10, [31] = 4, [32] = 5, [33] = 6, [34] = 7,
        [35] = 8, [41] = 3,
    };

    UITabs? Pages;
    DLShopPage onShowPage = DLShopPage.GiftPage;

    protected override (string Text, int Prop)[] Shown { get; } =
        [("Content/GoldBar/Text", RunnerProp.Gold), ("Content/DiamondBar/Text", RunnerProp.Diamond)];

    protected override int OrderOf(int goods) => Orders.GetValueOrDefault(goods);

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("Content/CloseBtn", Hide);
        GoodsSample = Object.Find("Content/Board/ShopScroll/Content/GoodsItem");
        FirstBg = Object.Find("Content/FirstBg");
        Pages = GetElement<UITabs>("Content/Board/Pages");
        var scroll = Object.Find("Content/Board/ShopScroll")?.Get<ScrollView>();
        Pages?.OnChoose = page =>
        {
            ShowGoods(page + 1);
            scroll?.Position = new(0, 1);
        };
    }

    public override void SetStateData(object? data, UIBoxBase? prePanel)
    {
        base.SetStateData(data, prePanel);
        if (data is DLShopPage page) onShowPage = page;
    }

    public override void OnShow()
    {
        base.OnShow();
        Pages?.Choose((int)onShowPage - 1);
    }

    protected override void Mark(int goods)
    {
        if (SoldOnce.Contains(goods)) Player.DLShopIDDict[goods] = 1;
    }
}
