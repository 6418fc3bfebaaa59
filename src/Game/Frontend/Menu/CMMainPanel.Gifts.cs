namespace FiveLanes.Game;

// What the menu opens by itself, and its gifts: by the calendar and for time spent playing.
public sealed partial class CMMainPanel
{
    const int Diamond = (int)EGlobalPropID.Diamond;

    /// <summary>The record's state in which a monthly pack has another form.</summary>
    const int SpecialOffered = 1;

    const int ToysOnFirstDay = 5;

    /// <summary>By hours of the day: the hour that ends a slot, the mark that says it was shown, and its toy. The first slot shows an advert.</summary>
    static readonly (int End, int Mark, int Toy)[] ToySlots = [(10, 9, 6), (13, 10, 11), (16, 13, 12), (19, 16, 13), (22, 19, 14), (24, 20, 15)];

    /// <summary>The award is ready.</summary>
    UIImage? mImgAwardTip;
    UIDollInfo? mUIDollInfo;

    /// <summary>Seconds that the countdown shows.</summary>
    int mAwardLeft = -1;

    /// <summary>Counts down to the next award.</summary>
    public UIText? pTxtAward { get; private set; }

    // One pop-up leads to the next: the guide, or else sign-in, doll and free toys.

    void DisplayGuide()
    {
        if (RCPlayerData.Instance.pIsFinishGuide) MiddlePriority(_ => LowPriority());
        else if (CMGuideMamager.Instance.GetGuidePanel() is { } guide)
        {
            guide.Show();
            guide.Main();
        }
    }

    static void MiddlePriority(Action<bool> action)
    {
        if (SystemCaller.Instance.HolidayCtl == 1) action(true);
        else if (RCPlayerData.Instance.IsCanSign()) Open<CMSignPanel>(sign => sign.mHideAction = action);
    }

    void LowPriority()
    {
        Log.Info("LowPriority");
        var record = RCPlayerData.Instance;
        if (SystemCaller.Instance.DollGameAct != 1) FreeToyAD();
        else if (!record.pIsFinishDollGuide && mUIDollInfo != null)
        {
            record.pIsFinishDollGuide = true;
            record.Save();
            mUIDollInfo.pHideAction = _ => FreeToyAD();
            mUIDollInfo.Show();
        }
    }

    /// <summary>On a new day all free toys can be shown again.</summary>
    static void RefreshToyDate()
    {
        var (record, now) = (RCPlayerData.Instance, TimeManager.Instance.pNewDate);
        if (DateText.IsDay(record.pCleanFreeToyDate, now)) return;
        record.InitListFreeToyTip();
        record.pCleanFreeToyDate = DateText.Of(now);
        record.pIsEachFirstFreeToyADAward = 0;
        record.Save();
    }

    /// <summary>Offers a free toy: on the first day one after another, later one in each part of the day.</summary>
    static void FreeToyAD()
    {
        var (record, now) = (RCPlayerData.Instance, TimeManager.Instance.pNewDate);
        if (SystemCaller.Instance is not { HolidayCtl: not 1, FreeToyADCtl: 1 }) return;
        if (record.pFreeToyADCount == 0) record.pFreeToyDate = DateText.Of(now);
        if (DateText.IsDay(record.pFreeToyDate, now))
        {
            record.pFreeToyADCount++;
            record.Save();
            if (record.pFreeToyADCount <= ToysOnFirstDay) ShowToy(record.pFreeToyADCount, EToyType.ADType, isNewDay: true);
            return;
        }
        var slot = ToySlots.First(slot => now.Hour < slot.End);
        if (record.GetFreeToyTip(slot.Mark)) return;
        record.SetFreeToyTip(slot.Mark);
        record.Save();
        ShowToy(slot.Toy, slot == ToySlots[0] ? EToyType.ADType : EToyType.AwardType, isNewDay: false);
    }

    static void ShowToy(int toy, EToyType type, bool isNewDay) => Open<CMFreeToyPanel>(page => page.SetItem(toy, type, isNewDay));

    // Monthly packs

    static void EGFunc()
    {
        if (MayTake(RCPlayerData.Instance.EGPackTime)) UIManager.Instance.GiftClickSingle(CMGiftPanel.MonthEG);
    }

    static void MMFunc()
    {
        if (MayTake(RCPlayerData.Instance.MMPackTime)) UIManager.Instance.GiftClickSingle(CMGiftPanel.MonthMM);
    }

    static void WOFunc()
    {
        var record = RCPlayerData.Instance;
        if (!MayTake(record.WOPackTime)) return;
        UIManager.Instance.GiftClick(record.pSpecialPacks17 == SpecialOffered ? CMGiftPanel.MonthWOSpecial : CMGiftPanel.MonthWO, null, 0);
    }

    static bool MayTake(string last)
    {
        if (DateText.IsOtherMonth(TimeManager.Instance.pNewDate, last)) return true;
        UIManager.Instance.ShowTip("这个月已领取过了,下个月再来吧!");
        return false;
    }

    // The online award: four a day, each after a while of playing

    void DisplayAward()
    {
        var (record, activity) = (RCPlayerData.Instance, ActivityOnlineCtl.Instance);
        var isReady = activity.pIsGetOnLineAward;
        mImgAwardTip?.SetActive(isReady);
        pTxtAward?.SetActive(!isReady && record.pOnLineAwardIndex < activity.pOnLineTimeSplit.Length);
        var left = (int)record.pOnLineAward;
        if (left == mAwardLeft) return;
        mAwardLeft = left;
        pTxtAward?.SetText($"{left / 60:00}:{left % 60:00}");
    }

    /// <summary>Pays the award that is ready, or says when there will be one.</summary>
    public void OnLineAward()
    {
        var (record, activity) = (RCPlayerData.Instance, ActivityOnlineCtl.Instance);
        var index = record.pOnLineAwardIndex;
        if (!activity.pIsGetOnLineAward)
        {
            UIManager.Instance.ShowTip(index < activity.pOnLineTimeSplit.Length ? "尚未到时，请继续等待" : "奖励已领取完，请明天继续", "Image/Common/icon_clock");
            return;
        }
        Log.Info("下发奖励");
        Purse.Reward(new() { [Diamond] = activity.pAwardItemNum[index] }, also: () =>
        {
            record.pOnLineAward = activity.pOnLineTimeSplit[index];
            record.pOnLineAwardIndex++;
        });
    }
}
