namespace FiveLanes.Game;

public enum ShopPage { Physic = 1, Gold, Diamond, Gift }

/// <summary>The shop of the runner game's front page; opened with the page to show. It leads back to the page that opened it.</summary>
public sealed class ShopPanel : UIBoxBase
{
    /// <summary>Goods for real money and the purchases that pay for them.</summary>
    static readonly Dictionary<int, int> Orders = new()
    {
        [31] = 4, [32] = 5, [33] = 6, [41] = 8, [42] = 9, [43] = 10, [44] = 11, [45] = 12, [46] = 14, [47] = 15, [48] = 16, [49] = 13,
    };

    UITabs? Pages;
    ScrollView? ShopScroll;
    SceneObject? LeftBtn, RightBtn, GoodsSample;
    ShopPage onShowPage = ShopPage.Gift;

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("Board/CloseBtn", () =>
        {
            Hide();
            PrePanel?.Show();
        });
        LeftBtn = Object.Find("LeftBtn");
        RightBtn = Object.Find("RightBtn");
        ShopScroll = Object.Find("Board/ShopScroll")?.Get<ScrollView>();
        GoodsSample = ShopScroll?.Content?.Find("GoodsItem");
        Pages = GetElement<UITabs>("Board/Pages");
        Pages?.OnChoose = page => InitGoodsItem(page + 1);
    }

    public override void SetStateData(object? data, UIBoxBase? prePanel)
    {
        PrePanel = prePanel;
        if (data is ShopPage page) onShowPage = page;
    }

    public override void OnShow()
    {
        base.OnShow();
        Pages?.Choose((int)onShowPage - 1);
    }

    void InitGoodsItem(int type)
    {
        RemoveDynamicElements(true, 1);
        foreach (var (id, row) in Shopdata.dataMap)
        {
            if (row.type != type || GoodsSample == null || AddElement<GoodsItem>(GoodsSample, "GoodsItem" + id) is not { } item) continue;
            item.SetUI(id);
            item.OnBuyGoodsClick = Buy;
            item.Show();
        }
        ShopScroll?.Position = default;
    }

    /// <summary>Arrows show on which side there is more.</summary>
    protected override void LateUpdate()
    {
        if (ShopScroll is not { } scroll) return;
        LeftBtn?.SetActive(scroll.Room.X > 0 && scroll.Position.X > 0);
        RightBtn?.SetActive(scroll.Room.X > 0 && scroll.Position.X < 1);
    }

    static void Buy(int id)
    {
        var row = Shopdata.dataMap[id];
        if (row.costItem != RunnerProp.OldRealMoney) RunnerPurse.Buy(row.costItem, (int)row.costValue, row.getItem);
        else if (Orders.TryGetValue(id, out var order)) PurchaseManager.Instance.OrderItem(order, isPaid => { if (isPaid) RunnerPurse.Reward(row.getItem); });
    }

    /// <summary>Shows what a row gives, and its price.</summary>
    public sealed class GoodsItem : UIElement
    {
        const string ShopImagesPath = "Image/ShopPanel/{0}";

        int id;

        public Action<int>? OnBuyGoodsClick { get; set; }

        public override void OnCreate()
        {
            base.OnCreate();
            GetButton("CostBtn", () => OnBuyGoodsClick?.Invoke(id));
        }

        public void SetUI(int goodsId)
        {
            id = goodsId;
            var row = Shopdata.dataMap[id];
            ShowPicture("BG", row.baseMapId);
            ShowPicture("Content", row.artId);
            ShowPicture("GainTitle", row.giftTitleId);
            ShowGoods(row);
            var isForMoney = row.costItem == RunnerProp.OldRealMoney;
            GetElement<UIImage>("CostBtn/BuyImg")?.SetActive(isForMoney);
            var (icon, price) = (GetElement<UIImage>("CostBtn/CostType"), GetElement<UIText>("CostBtn/CostValue"));
            icon?.SetActive(!isForMoney);
            price?.SetActive(!isForMoney);
            if (isForMoney) return;
            icon?.SetSprit(ImagePathDef.DLCOMMONPATH, row.costItem);
            price?.SetText((int)row.costValue);
        }

        void ShowPicture(string place, int picture)
        {
            var image = GetElement<UIImage>(place);
            if (picture > 0) image?.SetSprit(ShopImagesPath, picture);
            image?.SetActive(picture > 0);
        }

        void ShowGoods(Shopdata row)
        {
            var isPack = row.type == (int)ShopPage.Gift;
            var (type, value) = (GetElement<UIImage>("GainType"), GetElement<UIText>("GainValue"));
            type?.SetActive(!isPack);
            value?.SetActive(!isPack);
            if (isPack)
            {
                RunnerPages.ShowItems(this, row.getItem);
                return;
            }
            var (item, count) = row.getItem.FirstOrDefault();
            type?.SetSprit(ImagePathDef.DLCOMMONPATH, item);
            value?.SetText(count);
        }
    }
}
