namespace FiveLanes.Game;

public enum DLShopPage { GiftPage = 1, RolePage, PropPage, EnergyPage, WeiXinPage }

/// <summary>The runner game's shop; opened with the page to show.</summary>
public sealed class DLShopPanel : DLGoodsPanel
{
    static readonly int[] SoldOnce = [13, 14, 15, 21, 22, 23, 24, 25];

    /// <summary>Two heroes, and the pack with both.</summary>
    const int HeroAssmbly = 13, FirstHero = 24, SecondHero = 25;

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
            onShowPage = (DLShopPage)(page + 1);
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
        RefreshUI();
    }

    /// <summary>Shows the present page's goods anew.</summary>
    public void RefreshUI() => Pages?.Choose((int)onShowPage - 1);

    protected override void Mark(int goods)
    {
        var bought = Player.DLShopIDDict;
        if (SoldOnce.Contains(goods)) bought[goods] = 1;
        if (goods == HeroAssmbly) bought[FirstHero] = bought[SecondHero] = 1;
        else if (bought.GetValueOrDefault(FirstHero) + bought.GetValueOrDefault(SecondHero) == 2) bought[HeroAssmbly] = 1;
    }
}
