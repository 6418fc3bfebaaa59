namespace FiveLanes.Game;

/// <summary>Coins, diamonds and stamina on top of a page, each with a button to the shop. Once a day it fills up the stamina.</summary>
public sealed class UICostInfo : UIElement, IUpdateInfo
{
    UIText? mTxtCoin, mTxtDiamond, mTxtPhy, mTxtRecover;
    readonly List<UIButton> mBtnPlus = [];

    /// <summary>Stamina is below its maximum and comes back with time.</summary>
    bool mIsPhyTick;

    /// <summary>Seconds that the countdown shows.</summary>
    int mLeft = -1;

    public override void OnCreate()
    {
        base.OnCreate();
        mTxtCoin = GetElement<UIText>("Coin/TxtCoin");
        mTxtDiamond = GetElement<UIText>("Diamond/TxtDiamond");
        mTxtPhy = GetElement<UIText>("Phy/TxtPhy");
        mTxtRecover = GetElement<UIText>("Phy/TxtRecover");
        foreach (var (path, page) in new[] { ("Coin/BtnPlus1", CMShopPanel.CoinPage), ("Diamond/BtnPlus2", CMShopPanel.CoinPage), ("Phy/BtnPlus3", CMShopPanel.StaminaPage) })
            if (GetButton(path, () => CommonShop(page)) is { } button) mBtnPlus.Add(button);
    }

    public override void OnShow()
    {
        base.OnShow();
        var pd = RCPlayerData.Instance;
        RCUILogic.Instance.RegisterNotify(this);
        FillUp();
        UpdatePlayerInfo(pd);
        HideBtnPlus(false);
    }

    public override void OnHide()
    {
        base.OnHide();
        RCUILogic.Instance.UnregisterNotify(this);
    }

    /// <summary>Fills up the stamina at the first show of a day. While it is full, that waits for a later show.</summary>
    public static void FillUp()
    {
        var (pd, today) = (RCPlayerData.Instance, TimeManager.Instance.pNewDate);
        if (DateText.Read(pd.pPhyRecoverDate) == null)
        {
            pd.pPhyRecoverDate = DateText.Of(today);
            pd.Save();
        }
        var missing = GlobalInitValue.pPhy - pd.GetPropNum((int)EGlobalPropID.Physical);
        if (DateText.IsDay(pd.pPhyRecoverDate, today) || missing <= 0) return;
        Purse.Give(new() { [(int)EGlobalPropID.Physical] = missing }, () => pd.pPhyRecoverDate = DateText.Of(today));
    }

    public void UpdatePlayerInfo(RCPlayerData pd)
    {
        var stamina = pd.GetPropNum((int)EGlobalPropID.Physical);
        mTxtCoin?.SetText(pd.GetPropNum((int)EGlobalPropID.Coin));
        mTxtDiamond?.SetText(pd.GetPropNum((int)EGlobalPropID.Diamond));
        mTxtPhy?.SetText(stamina);
        mIsPhyTick = stamina < GlobalInitValue.pPhy;
        mTxtRecover?.SetActive(mIsPhyTick);
    }

    public void HideBtnPlus(bool value)
    {
        foreach (var button in mBtnPlus) button.pIsShow = !value;
    }

    /// <summary>Opens the shop on one of its pages, see <see cref="CMShopPanel.pPageIndex"/>.</summary>
    public static void CommonShop(int index) => UIBoxBase.Open<CMShopPanel>()?.pPageIndex = index;

    protected override void Update()
    {
        if (mIsPhyTick && (int)ActivityOnlineCtl.Instance.pPhyTime is var left && left != mLeft)
        {
            mLeft = left;
            mTxtRecover?.SetText($"{left / 60:00}:{left % 60:00}");
        }
        if (SystemCaller.Instance.GameDebug) TakeTestKeys();
    }

    static void TakeTestKeys()
    {
        Give(Key.D4, EGlobalPropID.Coin, 1000);
        Give(Key.D5, EGlobalPropID.Diamond, 100);
        Give(Key.D6, EGlobalPropID.Physical, 1);

        static void Give(Key key, EGlobalPropID id, int count)
        {
            if (World.Current.Keys.IsPressed(key)) Purse.Give(new() { [(int)id] = count });
        }
    }
}
