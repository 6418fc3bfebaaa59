namespace FiveLanes.Game;

/// <summary>An older front page of the runner game, with presents for time in the game. Nothing leads here any more.</summary>
public sealed class DLMainMenuPanel : RoleChoicePanel
{
    /// <summary>Online events that the page of activities shows.</summary>
    static readonly int[] InsideEvents = [2, 4, 7];

    UIText? GoldTxt, DiamondTxt, CountDown;
    UIButton? EventBtn, MoreGameBtn, GameInsideBtn;
    SceneObject? AwardEffect;
    PlayTween? ptAward;

    /// <summary>Row of the next present.</summary>
    int rewardIndex = 1;
    bool IsAward;

    static PlayerData Player => DataCenter.Instance.PlayerData;
    static SystemCaller Switches => SystemCaller.Instance;

    public override void OnCreate()
    {
        base.OnCreate();
        GoldTxt = GetElement<UIText>("GoldBtn/Text");
        DiamondTxt = GetElement<UIText>("DiamondBtn/Text");
        CountDown = GetElement<UIText>("ListInfo/AwardBtn/CountDown");
        AwardEffect = Object.Find("ListInfo/AwardBtn/Effect");
        ptAward = Object.Find("ListInfo/AwardBtn/AwardImg")?.Get<PlayTween>();
        GetButton("ListInfo/AwardBtn", TakeAward);
        GetButton("UseCharacterBtn", () =>
        {
            if (TakeOrBuy()) Open<DLPassSelectPanel>();
        });
        GetButton("GoldBtn", () => Open<DLShopPanel>(DLShopPage.PropPage));
        GetButton("DiamondBtn", () => Open<DLShopPanel>(DLShopPage.PropPage));
        GetButton("ListInfo/ShopBtn", () => Open<DLShopPanel>(DLShopPage.GiftPage));
        GetButton("ListInfo/TaskBtn", () => Open<DLTaskPanel>());
        GetButton("ListInfo/SettingBtn", () => Open<DLSettingPanel>());
        GetButton("ListInfo/ComplaintsBtn", () => Open<DLTouSuPanel>());
        EventBtn = GetButton("ListInfo/EventBtn", ShowEvent);
        MoreGameBtn = GetButton("ListInfo/MoreGameBtn", Switches.MoreGameStart_Function);
        GameInsideBtn = GetButton("ListInfo/GameInsideBtn", () => Open<DLActiviyPanel>(DLActivityPage.Activity01));
    }

    public override void OnShow()
    {
        base.OnShow();
        ShowMoney(Player);
        BindingWatcher.Instance.Watch(BindingDataBase.ClassType.PlayeData, ShowMoney);
        EventBtn?.SetActive(Switches.PublishMentGame == 1);
        MoreGameBtn?.SetActive(Switches.MoreGame_Function == 1);
        GameInsideBtn?.SetActive(false);
        ActivityOnlineCtl.Instance.CheckActivityState(isOpen => GameInsideBtn?.SetActive(isOpen && InsideEvents.Any(Player.ActivityIndexControl)));
        SetAward(false);
        // Between the two lessons the guide leads the player to the next run.
        var lessons = DLGuideManager.Instance;
        if (lessons.SectionOneFinish() && !lessons.SectionTwoFinish()) Open<DLGuidePanel>()?.MainMenuStep();
    }

    public override void OnHide()
    {
        base.OnHide();
        BindingWatcher.Instance.UnWatch(BindingDataBase.ClassType.PlayeData, ShowMoney);
    }

    void ShowMoney(object param)
    {
        GoldTxt?.SetText(Player.GetPropNum(RunnerProp.Gold));
        DiamondTxt?.SetText(Player.GetPropNum(RunnerProp.Diamond));
    }

    static void ShowEvent()
    {
        if (Switches.GameAct_Function == 1) Switches.GameActStart_Function();
        else UIManager.Instance.ShowTip(UILanguage.Activity);
    }

    // The present

    protected override void LateUpdate()
    {
        if (IsAward) return;
        CountDown?.SetText(MainAwardManager.Instance.AwardCountDown());
        if (MainAwardManager.Instance.AwardTimeLeft < 1) SetAward(true);
    }

    void SetAward(bool isReady)
    {
        IsAward = isReady;
        AwardEffect?.SetActive(isReady);
        if (isReady) ptAward?.Play(true);
        else ptAward?.Stop();
    }

    void TakeAward()
    {
        if (!IsAward) return;
        RunnerPurse.Reward(DLOnlineRewardsData.dataMap[rewardIndex].reward);
        rewardIndex = rewardIndex % DLOnlineRewardsData.dataMap.Count + 1;
        MainAwardManager.Instance.AwardTimeLeft = MainAwardManager.AWARD_WAIT_SECOND;
        SetAward(false);
    }
}
