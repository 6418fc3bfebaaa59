namespace FiveLanes.Game;

// Payment and what it brings.
public sealed partial class CMGiftPanel : IPurchase
{
    /// <summary>For each pack the purchase action that pays for it; other packs can't be bought.</summary>
    static readonly Dictionary<int, int> Orders = new()
    {
        [201] = 2, [202] = 3, [203] = 4, [204] = 5, [205] = 6, [206] = 8, [207] = 9, [208] = 10, [209] = 11, [210] = 12, [211] = 13,
        [212] = 14, [213] = 15, [214] = 16, [215] = 7, [MonthWO] = 17, [MonthMM] = 18, [MonthEG] = 19,
    };

    /// <summary>Packs that are sold once.</summary>
    static readonly int[] SoldOnce = [207, 208, 209, 212, 213, 214];

    /// <summary>Packs whose things don't go to the racing game's player, and what gives them.</summary>
    readonly Dictionary<int, Action<Dictionary<int, int>>> givers = [];

    /// <summary>The buy button was pressed, and the order is still to be sent.</summary>
    bool sureClick;

    /// <summary>An order was sent and hasn't been answered.</summary>
    bool mIsPay;

    /// <summary>Real seconds that presses have waited while the page is open: a second try is ordered at once.</summary>
    float buyTime;

    protected override void Update()
    {
        if (!sureClick) return;
        buyTime += TimeManager.unscaledDeltaTime;
        if (Switches.PackageType != 0 && (Switches.PackageType != 1 || buyTime < Switches.PackageDelayTime)) return;
        sureClick = false;
        if (mIsPay || !Orders.TryGetValue(mGiftIndex, out var order)) return;
        mIsPay = true;
        PurchaseManager.Instance.OrderItem(order, this);
    }

    public void onPurchaseSuccessed(int type)
    {
        mIsPay = false;
        var pack = Orders.FirstOrDefault(order => order.Value == type).Key;
        if (!DLGiftData.dataMap.TryGetValue(pack, out var goods)) return;
        Switches.PackageBuy_Click();
        // The page may be closed by now, or offer another pack.
        var isOpen = pIsShow && pack == mGiftIndex;
        if (isOpen)
        {
            // Packs that wait behind a paid one are not offered any more.
            queue.Clear();
            Hide();
        }
        Grant(pack, goods, isOpen ? GoOn : null);
    }

    public void onPurchaseFailed() => mIsPay = false;

    void Grant(int pack, DLGiftData goods, Action<bool>? done)
    {
        Log.Info("Payment GiftIndex=" + pack);
        if (givers.TryGetValue(pack, out var give))
        {
            give(goods.getItem);
            done?.Invoke(true);
            return;
        }
        // Free things are not shown again, except drivers.
        if (goods.type == DLGiftData.Free && RCPlayerData.Instance.IsPropInfo(goods.getItem.Keys.First()))
        {
            Purse.Give(goods.getItem, Mark);
            done?.Invoke(true);
        }
        else Purse.Reward(goods.getItem, takesSeat: true, Mark, done);

        // Remembers that a pack was sold that is sold once, or once a month.
        void Mark()
        {
            var (record, today) = (RCPlayerData.Instance, DateText.Of(TimeManager.Instance.pNewDate));
            if (SoldOnce.Contains(pack)) record.SetShopLimit(goods.searchID);
            if (pack == MonthEG) record.EGPackTime = today;
            if (pack == MonthMM) record.MMPackTime = today;
            if (pack is MonthWO or MonthWOSpecial) record.WOPackTime = record.WOSilentTime = today;
            if (pack == MonthWOSpecial) record.pSpecialPacks17 = SpecialTaken;
        }
    }

    void GoOn(bool granted)
    {
        if (queue.TryDequeue(out var next)) Setdata(next, mAction);
        else Finish(granted);
    }

    void Finish(bool granted) => CallOnce(ref mAction, granted);
}
