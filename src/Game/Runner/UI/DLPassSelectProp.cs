namespace FiveLanes.Game;

/// <summary>Sells helpers for the coming run.</summary>
public sealed class DLPassSelectProp : UIBoxBase, IPurchase
{
    /// <summary>The shop rows of this page.</summary>
    const int GoodsType = 6;

    /// <summary>The purchase that pays for what costs real money.</summary>
    const int Order = 2;

    const string Bars = "PropContent/PropList/";

    static readonly (string Text, int Prop)[] Shown =
    [
        ("TopBar/GoldBtn/Text", RunnerProp.Gold), ("TopBar/DiamondBtn/Text", RunnerProp.Diamond),
        ("BottomBar/MagnetBtn/Text", RunnerProp.Magnet), ("BottomBar/ShieldBtn/Text", RunnerProp.Shield),
        ("BottomBar/SprintBtn/Text", RunnerProp.Sprint), ("BottomBar/RebornBtn/Text", RunnerProp.Reborn),
    ];

    readonly List<UIText?> PropList = [];
    SceneObject? GoodsSample;

    /// <summary>Lies over the goods while a purchase is under way.</summary>
    SceneObject? FirstBg;

    /// <summary>The goods that were pressed last.</summary>
    int GiftIndex;

    static PlayerData Player => DataCenter.Instance.PlayerData;

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("PropContent/CloseBtn", Hide);
        foreach (var (text, _) in Shown) PropList.Add(GetElement<UIText>(Bars + text));
        GoodsSample = Object.Find(Bars + "MiddleScroll/Content/GoodsItem");
        FirstBg = Object.Find("PropContent/FirstBg");
    }

    public override void OnShow()
    {
        base.OnShow();
        BindingWatcher.Instance.Watch(BindingDataBase.ClassType.PlayeData, ShowProps);
        PurchaseManager.Instance.RegisterNotify(this);
        ShowProps(Player);
        ShowGoods();
        FirstBg?.SetActive(false);
    }

    public override void OnHide()
    {
        base.OnHide();
        BindingWatcher.Instance.UnWatch(BindingDataBase.ClassType.PlayeData, ShowProps);
        PurchaseManager.Instance.UnRegisterNotify(this);
    }

    void ShowProps(object param)
    {
        for (var i = 0; i < Shown.Length; i++) PropList[i]?.SetText(Player.GetPropNum(Shown[i].Prop));
    }

    void ShowGoods()
    {
        foreach (var (id, row) in DLShopData.dataMap)
        {
            if (row.type != GoodsType || GoodsSample == null || AddElement<DLGoodsItem>(GoodsSample, "GoodsItem" + id) is not { } item) continue;
            item.SetUI(id);
            item.OnGoodBuySucess = Buy;
            item.Show();
        }
    }

    void Buy(int id)
    {
        GiftIndex = id;
        var row = DLShopData.dataMap[id];
        if (row.spill)
        {
            FirstBg?.SetActive(true);
            PurchaseManager.Instance.OrderItem(Order);
        }
        else if (Player.MinusProp(row.costItem, row.costValue)) SendGoods();
        else Runner.OfferGift(row.giftid, $"您的{DLPropData.dataMap[row.costItem].name}不足，是否补充?");
    }

    void SendGoods()
    {
        var items = DLShopData.dataMap[GiftIndex].getItem;
        Runner.Give(items);
        ShowDLGetPropPanel.Init(items, "Image/DLCommon/", "TitleGet");
    }

    public void onPurchaseSuccessed(int type)
    {
        if (type != Order) return;
        SendGoods();
        FirstBg?.SetActive(false);
    }

    public void onPurchaseFailed() => FirstBg?.SetActive(false);
}
