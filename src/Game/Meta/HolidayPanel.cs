namespace FiveLanes.Game;

/// <summary>What a holiday brings: one row for each offer.</summary>
public sealed class HolidayPanel : UIBoxBase
{
    // Rows of the table
    internal const int SignIn = 1, OnlineAward = 2, Races = 3, Event = 4;

    static string[] Prizes => ActivityOnlineCtl.Instance.pHolidayGameAward;

    readonly List<HolidayItem> mListHolidayItem = [];

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("BtnClose", Hide);
        if (Object.Find("Content/Grid/Item") is not { } sample) return;
        foreach (var id in HolidayData.dataMap.Keys)
        {
            if (AddElement<HolidayItem>(sample, "item" + mListHolidayItem.Count) is not { } item) return;
            item.InitItem(id);
            item.OnItemSelect = OnItemSelect;
            item.Show();
            mListHolidayItem.Add(item);
        }
    }

    public override void OnShow()
    {
        base.OnShow();
        ResetInfo();
        foreach (var item in mListHolidayItem) item.RefreshUI();
    }

    /// <summary>A new day has a new task.</summary>
    static void ResetInfo()
    {
        var (record, now) = (RCPlayerData.Instance, TimeManager.Instance.pNewDate);
        if (DateText.IsDay(record.pHolidayTaskDate, now)) return;
        record.ResetHolidayInfo();
        record.SetHolidayTaskTarget(Races, Entry.Number(Prizes[RandomHelper.GetRandom(Prizes.Length)], 0));
        record.pHolidayTaskDate = DateText.Of(now);
        record.Save();
    }

    void OnItemSelect(HolidayItem item)
    {
        switch (item.pId)
        {
            case SignIn:
                Hide();
                Open<CMSignPanel>();
                break;
            case OnlineAward: item.pMainPanel?.OnLineAward(); break;
            case Races when HolidayItem.CanTakePrize: TakePrize(item); break;
            case Event when SystemCaller.Instance.GameAct_Function == 1: SystemCaller.Instance.GameActStart_Function(); break;
            case Event: UIManager.Instance.ShowTip("暂无活动，敬请期待！"); break;
        }
    }

    static void TakePrize(HolidayItem item)
    {
        var record = RCPlayerData.Instance;
        record.GetHolidayTaskCurTarget(Races, out _, out var target);
        var prize = Prizes.First(one => Entry.Number(one, 0) == target);
        Purse.Reward(new() { [Entry.Number(prize, 1)] = Entry.Number(prize, 2) }, also: () => record.SetHolidayAward(Races));
        item.RefreshUI();
    }
}

/// <summary>An offer with its button, which is pale while there is nothing to get.</summary>
public sealed class HolidayItem : UIElement
{
    const string PATH = "Image/CM/HolidayPanel/{0}";

    UIImage? mImgTitle, mImgInfo, mImgFill;
    UIText? mTxtEx1, mTxtEx2, mTxtFillNum;
    SceneObject? mObjFillContent;
    UIButton? mBtnSelect;
    bool mIsLit;

    public int pId { get; private set; }
    public Action<HolidayItem>? OnItemSelect { get; set; }

    /// <summary>It gives the online award, and shows the time until then.</summary>
    public CMMainPanel? pMainPanel => RCUILogic.Instance.GetMainPanel();

    HolidayData Row => HolidayData.dataMap[pId];

    /// <summary>The races of the day are done, and their prize waits.</summary>
    public static bool CanTakePrize
    {
        get
        {
            RCPlayerData.Instance.GetHolidayTaskCurTarget(HolidayPanel.Races, out var count, out var target);
            return count >= target && !RCPlayerData.Instance.GetHolidayAward(HolidayPanel.Races);
        }
    }

    public override void OnCreate()
    {
        base.OnCreate();
        mImgTitle = GetElement<UIImage>("Layout/Title");
        mImgInfo = GetElement<UIImage>("Layout2/Info");
        mTxtEx1 = GetElement<UIText>("TxtEx1");
        mTxtEx2 = GetElement<UIText>("BtnSelect/TxtEx2");
        mObjFillContent = Object.Find("FillContent");
        mImgFill = GetElement<UIImage>("FillContent/ImgFill");
        mTxtFillNum = GetElement<UIText>("FillContent/Num");
        mBtnSelect = GetButton("BtnSelect", () => OnItemSelect?.Invoke(this));
    }

    public void InitItem(int id)
    {
        pId = id;
        mImgInfo?.SetActive(Row.pImgInfo != "");
        mTxtEx1?.SetActive(Row.pHasTxtExtra == 1);
        mTxtEx2?.SetActive(Row.pHasTxtExtra2 == 1);
        mObjFillContent?.SetActive(Row.pHasFillContent == 1);
    }

    public void RefreshUI()
    {
        mImgTitle?.SetSprit(PATH, Row.pImgTitle);
        if (Row.pImgInfo != "") mImgInfo?.SetSprit(PATH, Row.pImgInfo);
        switch (pId)
        {
            case HolidayPanel.SignIn: Light(RCPlayerData.Instance.IsCanSign()); break;
            case HolidayPanel.OnlineAward: RefreshAward(); break;
            case HolidayPanel.Races: RefreshRaces(); break;
            default: mBtnSelect?.SetSprit(PATH, Row.pImgBtnSelect); break;
        }
    }

    void RefreshRaces()
    {
        RCPlayerData.Instance.GetHolidayTaskCurTarget(HolidayPanel.Races, out var count, out var target);
        mTxtFillNum?.SetText($"{Math.Min(count, target)}/{target}");
        mImgFill?.image?.Fill = (float)count / target;
        mTxtEx1?.SetText($"通关次数{target}次");
        Offer(CanTakePrize);
    }

    protected override void Update()
    {
        if (pId != HolidayPanel.OnlineAward) return;
        if (mIsLit != ActivityOnlineCtl.Instance.pIsGetOnLineAward) RefreshAward();
        if (!mIsLit) mTxtEx2?.SetText(pMainPanel?.pTxtAward?.GetText() ?? "");
    }

    void RefreshAward()
    {
        Offer(ActivityOnlineCtl.Instance.pIsGetOnLineAward);
        mTxtEx2?.SetActive(!mIsLit);
    }

    /// <summary>Lets the button be pressed, or not.</summary>
    void Offer(bool on)
    {
        Light(on);
        if (on) mBtnSelect?.Enable();
        else mBtnSelect?.Disable();
    }

    void Light(bool on)
    {
        mIsLit = on;
        mBtnSelect?.SetSprit(PATH, Row.pImgBtnSelect + (on ? "_r" : "_b"));
    }
}
