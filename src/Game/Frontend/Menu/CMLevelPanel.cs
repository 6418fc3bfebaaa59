namespace FiveLanes.Game;

/// <summary>Chooses the kind of race and its difficulty, and starts it. After a race it shows the experience that this brought.</summary>
public sealed class CMLevelPanel : UIBoxBase
{
    const string List = "LevelInfo/ScrollView/Viewport/Content/";

    /// <summary>How the locked races open, with the picture of the one to win.</summary>
    static readonly Dictionary<int, (string Text, string Picture)> LockTips = new()
    {
        [RCPlayerData.FruitEntry] = ("赢得冠军争夺赛前三名一次解锁水果争夺赛", "Image/Common/icon_trophy"),
        [RCPlayerData.EndlessEntry] = ("赢得水果争夺赛前三名一次解锁无尽限时赛", "Image/Common/icon_basket"),
    };

    readonly List<CMLevelItem> mListLevelItem = [];
    CMUILevelInfo? mCMUILevelInfo;

    /// <summary>Lies over the whole page while effects play, so that nothing can be pressed.</summary>
    UIButton? mCover;

    /// <summary>A race was started: a second click is ignored and costs nothing.</summary>
    bool mIsStarted;

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("BtnClose", Hide);
        mCover = GetButton("Cover", () => Logger.Log("特效播放中"));
        mCover?.NeedAnimate = false;
        mCover?.pDefaultAudio = UIButton.EAudio_UIBtn.None;
        if (Object.Find("LevelInfo/LevelItem") is { } sample)
            foreach (var (place, id) in CMLevelData.dataMap.Keys.Index())
            {
                if (id is < RCPlayerData.ChampionshipEntry or > RCPlayerData.EndlessEntry || AddElement<CMLevelItem>(sample, $"{List}Item{place}") is not { } item) continue;
                item.InitItem(id);
                item.OnItemSelect = level => ItemSelect(level, true);
                item.OnItemLockTip = OnItemLockTip;
                item.Show();
                mListLevelItem.Add(item);
            }
        mCMUILevelInfo = GetElement<CMUILevelInfo>("CMUILevelInfo");
        mCMUILevelInfo?.OnStartEvent = OnStartEvent;
    }

    public override void OnShow()
    {
        base.OnShow();
        SystemCaller.Instance.OnEvent("useract", "selectlevel", "1");
        ActivityOnlineCtl.Instance.pLevelDiffculty = 0;
        mIsStarted = false;
        UIManager.Instance.SwitchOrtPerCam(true);
        mCMUILevelInfo?.Show();
        ItemSelect(mListLevelItem[0].pId, false);
        DisplayDiffcultyEft();
    }

    public override void OnHide()
    {
        base.OnHide();
        SystemCaller.Instance.OnEvent("useract", "selectlevel", "2");
        UIManager.Instance.SwitchOrtPerCam(false);
        mCMUILevelInfo?.Hide();
        ShowEffects(false);
    }

    /// <param name="isHandMode">The player has chosen it, so its parts appear one after the other.</param>
    void ItemSelect(int id, bool isHandMode)
    {
        mCMUILevelInfo?.RefreshUI(id, isHandMode);
        foreach (var item in mListLevelItem)
        {
            item.RefreshUI();
            item.DisplaySelectUI(item.pId == id);
        }
    }

    static void OnItemLockTip(int id)
    {
        if (LockTips.TryGetValue(id, out var tip)) UIManager.Instance.ShowTip(tip.Text, tip.Picture);
    }

    // Start

    /// <summary>Before the guide has ended, races are free.</summary>
    static Amount Price => new((int)EGlobalPropID.Physical, RCPlayerData.Instance.pIsFinishGuide ? 1 : 0);

    void OnStartEvent(int level, int difficulty)
    {
        if (mIsStarted) return;
        if (!Purse.Has(Price)) return;
        UIManager.Instance.GiftClickList([GiftPack.RaceChosen], _ => Start(level, difficulty), 0);
    }

    void Start(int level, int difficulty)
    {
        var record = RCPlayerData.Instance;
        if (!Purse.Buy(Price, also: () =>
        {
            record.pCurSelectLevel++;
            record.pCurUniqueLevelID = level;
        })) return;
        mIsStarted = true;
        ActivityOnlineCtl.Instance.pLevelDiffculty = difficulty;
        RCUILogic.Instance.GetMainPanel()?.SimpleStart();
    }

    // Experience of the last race

    void DisplayDiffcultyEft()
    {
        var record = RCPlayerData.Instance;
        if (record.pRecordUniqueDegree == "") return;
        var (level, gained) = (Entry.Number(record.pRecordUniqueDegree, 0), Entry.Number(record.pRecordUniqueDegree, 1));
        record.pRecordUniqueDegree = "";
        if (mListLevelItem.Find(item => item.pId == level) is { } item)
        {
            ItemSelect(level, false);
            var rank = record.GetUniqueLevelRank(level);
            record.SetUniqueLevelExpByExp(level, gained);
            StartRoutine(ShowGain(item, gained, rank, record.GetUniqueLevelRank(level)));
        }
        record.Save();
    }

    /// <summary>Shows the bar growing and, with a new rank, a difficulty opening.</summary>
    IEnumerator<Wait> ShowGain(CMLevelItem item, int gained, int oldRank, int newRank)
    {
        ShowEffects(true);
        var opening = oldRank < newRank ? mCMUILevelInfo?.DisplayDegreeEft(newRank) : null;
        yield return Wait.For(item.DisplayUpEft(gained, oldRank, newRank));
        while (opening is { Done: false }) yield return Wait.Tick;
        ShowEffects(false);
    }

    void ShowEffects(bool on)
    {
        ActivityOnlineCtl.Instance.pIsDifDegreeEft = on;
        mCover?.SetActive(on);
    }
}
