namespace FiveLanes.Game;

/// <summary>
/// The offer to go on after a lost run. The first revive of a run is free, then the player uses his own, then he pays for one as in
/// the shop, while a bar runs down. If he can't pay he can only leave.
/// </summary>
public sealed class DLReBornPanel : PausingPage, IPurchase
{
    /// <summary>The bar counts as empty below this share.</summary>
    const float SliderEnd = 0.02f;

    /// <summary>Opacity of the button when the player can't pay.</summary>
    const float Faint = 0.35f;

    /// <summary>The shop's row of a revive.</summary>
    const int RebornGoods = 64;

    Slider? DistanceSlider;
    UIButton? BuyBtn;
    UIImage? BtnInfo, PropCountImg, Price, PriceIcon;
    UIText? PropCount, PriceText;

    // Real seconds.
    float Slider_Curtime, Slider_Maxtime;

    static DLGameGlobalData Tuning => DLGameGlobalData.Instance;
    static PlayerData Player => DataCenter.Instance.PlayerData;
    static DLShopData Goods => DLShopData.dataMap[RebornGoods];

    static bool IsFree => GameData.Instance.Revives == 0;
    static bool Costs => !IsFree && Player.GetPropNum(RunnerProp.Reborn) < 1;

    public override void OnCreate()
    {
        base.OnCreate();
        DistanceSlider = Object.Find("DistanceSlider")?.Get<Slider>();
        BuyBtn = GetButton("PackInfo/BuyBtn", Buy);
        BtnInfo = GetElement<UIImage>("PackInfo/BuyBtn/BtnInfo");
        PropCountImg = GetElement<UIImage>("PackInfo/BuyBtn/PropCountImg");
        PropCount = GetElement<UIText>("PackInfo/BuyBtn/PropCountImg/PropCount");
        Price = GetElement<UIImage>("PackInfo/BuyBtn/Price");
        PriceIcon = GetElement<UIImage>("PackInfo/BuyBtn/Price/Icon");
        PriceText = GetElement<UIText>("PackInfo/BuyBtn/Price/Text");
        GetButton("CloseBtn", Close_Action);
    }

    public override void OnShow()
    {
        base.OnShow();
        var canGoOn = !Costs || Player.GetPropNum(Goods.costItem) >= Goods.costValue;
        if (BuyBtn?.Object.GetOrAdd<Fader>() is { } fader) (fader.Alpha, fader.TakesPointer) = (canGoOn ? 1 : Faint, canGoOn);
        BuyBtn?.Pays = Costs;
        BtnInfo?.SetActive(IsFree);
        PropCountImg?.SetActive(!IsFree && !Costs);
        PropCount?.SetText(Player.GetPropNum(RunnerProp.Reborn));
        Price?.SetActive(Costs);
        PriceIcon?.SetSprit(ImagePathDef.DLSHOPPANELPATH, Tuning.rebornCostInfo + (SystemCaller.Instance.PublishMentGame == 1 ? "_s" : "_d"));
        PriceText?.SetText(Goods.costValue);
        DistanceSlider?.Object.SetActive(Costs);
        Slider_Curtime = 0;
        Slider_Maxtime = Tuning.rebornUISliderTime;
    }

    protected override void Update()
    {
        if (!World.Current.HasFocus) return;
        Slider_Curtime += TimeManager.unscaledDeltaTime;
        var left = Math.Max(0, 1 - Slider_Curtime / Slider_Maxtime);
        if (DistanceSlider != null) DistanceSlider.Value = left;
        // The page closes by itself only when a revive has to be paid for.
        if (left < SliderEnd && Tuning.reBornToFailure == 1 && Costs) Close_Action();
    }

    void Buy()
    {
        if (IsFree || Player.MinusProp(RunnerProp.Reborn, 1) || Player.MinusProp(Goods.costItem, Goods.costValue)) BuyAction();
    }

    /// <summary>Closes the page; the runner goes on with a shield.</summary>
    public void BuyAction()
    {
        GameData.Instance.Revives++;
        Hide();
        Traveller.Current?.Revive();
    }

    /// <summary>A revive for real money needs nothing else to be paid.</summary>
    public void onPurchaseSuccessed(int type)
    {
        if (type != (int)EIAPAction.RebornPackage) return;
        Log.Info("Successed SendGoods");
        SystemCaller.Instance.PackageBuy_Click();
        BuyAction();
    }

    public void onPurchaseFailed() { }

    /// <summary>Gives the run up.</summary>
    public void Close_Action()
    {
        Hide();
        Close_JumpAction();
    }

    /// <summary>Opens the page of a lost run.</summary>
    public void Close_JumpAction() => Open<DLFailurePanel>();
}
