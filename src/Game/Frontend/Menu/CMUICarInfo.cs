namespace FiveLanes.Game;

/// <summary>A car's name, its levels, and the button to choose or buy it.</summary>
public sealed class CMUICarInfo : UIElement
{
    const string FromSignIn = "签到获得";

    readonly List<CMCarItem> mListCarItem = [];
    UIImage? mImgTitle, mImgHad, mImgProp;
    UIButton? mBtnBuy;
    UIText? mTxtUse, mTxtCost;
    int mId;

    /// <summary>Called with the car's id.</summary>
    public Action<int>? OnItemSelect { get; set; }

    /// <summary>An upgrade is being shown.</summary>
    public bool pIsPlayEft => mListCarItem.Exists(item => item.pIsPlayEft);

    /// <summary>Comes with a sign-in: not for sale, and no upgrades. The first one, which has no price either, everybody owns.</summary>
    public static bool IsSignInCar(int id) => CMCarData.dataMap[id].pBuyCost == "" && id != RCPlayerData.FirstCar;

    public override void OnCreate()
    {
        base.OnCreate();
        mImgTitle = GetElement<UIImage>("BG/TitleContent/Title");
        mBtnBuy = GetButton("BtnBuy", () => OnItemSelect?.Invoke(mId));
        mTxtUse = GetElement<UIText>("BtnBuy/Text");
        mImgHad = GetElement<UIImage>("BtnBuy/ImgHad");
        mTxtCost = GetElement<UIText>("BtnBuy/Cost");
        mImgProp = GetElement<UIImage>("BtnBuy/Cost/Image");
        if (Object.Find("BG/CarItem") is not { } sample) return;
        for (var type = 0; type < CMCarBase.Attributes; type++)
        {
            if (AddElement<CMCarItem>(sample, "BG/CarInfo/item" + type) is not { } item) continue;
            item.OnItemBuy = OnItemBuy;
            item.Show();
            mListCarItem.Add(item);
        }
    }

    public void RefreshUI(int id)
    {
        mId = id;
        mImgTitle?.SetSprit(ImagePathDef.CARPANELPATH, CMCarData.dataMap[id].pImgName);
        RefreshBtn();
        foreach (var (type, item) in mListCarItem.Index()) item.InitItem(id, type);
    }

    /// <summary>Shows whether the car is in use, can be chosen, or what it costs.</summary>
    public void RefreshBtn()
    {
        var record = RCPlayerData.Instance;
        var owned = record.GetUnLockCar(mId);
        var inUse = mId == RCUILogic.Instance.ShownCar;
        var forSale = !owned && !IsSignInCar(mId);
        mBtnBuy?.SetSprit(ImagePathDef.CARPANELPATH, owned && !inUse ? "anniu" : "anniu_A");
        mBtnBuy?.Pays = !owned;
        mImgHad?.SetSprit(ImagePathDef.CARPANELPATH, inUse ? "yxz" : "xz_A");
        mImgHad?.SetActive(owned);
        mTxtUse?.SetText(FromSignIn);
        mTxtUse?.SetActive(!owned && !forSale);
        mTxtCost?.SetActive(forSale);
        if (!forSale) return;
        var price = Amount.Parse(CMCarData.dataMap[mId].pBuyCost);
        mImgProp?.SetSprit(ImagePathDef.GETPAENLPATH, price.Id);
        mTxtCost?.SetText(price.Count);
    }

    public static void TellFromSignIn() => UIManager.Instance.ShowTip(FromSignIn, "Image/Common/icon_calendar");

    /// <summary>Upgrades an attribute by one level.</summary>
    void OnItemBuy(CMCarItem item)
    {
        if (item.Price is not { } price) return;
        if (IsSignInCar(mId))
        {
            TellFromSignIn();
            return;
        }
        var record = RCPlayerData.Instance;
        var levels = record.GetCMCarBase(mId);
        if (!Purse.Buy(price, also: () =>
        {
            levels[item.mType]++;
            record.SetCMCarBase(levels);
            record.SetResetInfo(EGlobalResetDayInfo.DayCollectUpCar, 1);
        })) return;
        PlaySound(AudioNameDef.Car_Update);
        item.PlayUpEffect(levels[item.mType]);
        foreach (var row in mListCarItem) row.RefreshInfoBase(levels);
        Log.Info($"{levels.pCurSpeedLvl} {levels.pCurAcceLvl} {levels.pCurNO2Lvl} {levels.pCurDefLvl}");
    }
}
