namespace FiveLanes.Game;

/// <summary>One thing in the runner game's shops: its picture, and its price or how to get it.</summary>
public sealed class DLGoodsItem : UIElement
{
    UIImage? BG, Content, costHint, costHadGet, BuyImg, CostType;
    UIButton? CostBtn;
    UIText? CostValue;

    /// <summary>A row of <see cref="DLShopData"/>.</summary>
    public int id { get; private set; }

    /// <summary>The button was pressed.</summary>
    public Action<int>? OnGoodBuySucess { get; set; }

    public override void OnCreate()
    {
        base.OnCreate();
        BG = GetElement<UIImage>("BG");
        Content = GetElement<UIImage>("Content");
        costHint = GetElement<UIImage>("costHint");
        costHadGet = FindElement<UIImage>("costHadGet");
        CostBtn = GetButton("CostBtn", Click);
        BuyImg = GetElement<UIImage>("CostBtn/BuyImg");
        CostType = GetElement<UIImage>("CostBtn/CostType");
        CostValue = GetElement<UIText>("CostBtn/CostValue");
    }

    void Click()
    {
        Logger.Log($"OnBuyGoodsClick id={id}");
        if (!RunnerGoods.IsOwned(id)) SendGoods();
    }

    /// <summary>Asks the page to sell it, as a press of the button does.</summary>
    public void SendGoods() => OnGoodBuySucess?.Invoke(id);

    public void SetUI(int goodsId)
    {
        id = goodsId;
        var (row, switches) = (DLShopData.dataMap[id], SystemCaller.Instance);
        BG?.SetSprit(ImagePathDef.DLSHOPPANELPATH, row.baseMapId);
        Content?.SetSprit(ImagePathDef.DLSHOPPANELPATH, row.artId);
        costHint?.SetActive(row.spill && switches.ShowTip_Function != 0);
        BuyImg?.SetActive(row.spill);
        CostType?.SetActive(!row.spill);
        CostValue?.SetActive(!row.spill);
        if (row.spill)
        {
            costHint?.SetSprit(ImagePathDef.DLSHOPPANELPATH, row.costHintId + (switches.PublishMentGame == 1 ? "_s" : "_d"));
            BuyImg?.SetSprit(ImagePathDef.DLCOMMONPATH, switches.Buy_Function != 0 ? "btnImgGouMai01" : "btnImgLingQu01");
        }
        else
        {
            CostType?.SetSprit(ImagePathDef.DLCOMMONPATH, row.costItem);
        }
        if (row.getItem.Values.Sum() > 1) RunnerPages.ShowItems(this, row.getItem);
        HadGet();
    }

    /// <summary>Shows the price, or that the player has the goods.</summary>
    public void HadGet()
    {
        CostValue?.SetText(DLGameGlobalData.Instance.skillPropAddString + RunnerGoods.Price(id));
        var had = RunnerGoods.IsOwned(id);
        costHadGet?.SetActive(had);
        CostBtn?.SetActive(!had);
    }
}
