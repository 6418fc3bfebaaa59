namespace FiveLanes.Game;

public enum DLShopPage { GiftPage = 1, RolePage, PropPage, EnergyPage, WeiXinPage }

/// <summary>The runner game's shop; opened with the page to show.</summary>
public sealed class DLShopPanel : DLGoodsPanel
{
    /// <summary>A pack of heroes, and the same heroes one by one: who has the ones has the other.</summary>
    const int Heroes = 13;
    static readonly int[] EachHero = [24, 25];

    static readonly int[] SoldOnce = [Heroes, 14, 15, 21, 22, 23, .. EachHero];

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

    protected override void SendGoods()
    {
        if (SoldOnce.Contains(GiftIndex))
        {
            Mark(GiftIndex);
            foreach (var item in GoodsItemList) item.HadGet();
        }
        base.SendGoods();
    }

    static void Mark(int goods)
    {
        var bought = Player.DLShopIDDict;
        bought[goods] = 1;
        if (goods == Heroes)
            foreach (var hero in EachHero) bought[hero] = 1;
        else if (EachHero.All(hero => bought.GetValueOrDefault(hero) == 1)) bought[Heroes] = 1;
    }
}
