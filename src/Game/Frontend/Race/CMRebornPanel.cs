namespace FiveLanes.Game;

/// <summary>
/// The time of an endless race is over: offers more of it. The free one is used first, then the player's own; a player who has
/// neither gets it as well. After a while the race can also be ended here.
/// </summary>
public sealed class CMRebornPanel : PausingPage, IUpdateInfo, IPurchase
{
    // Real seconds until the race can be ended, and by how much a tap shortens them.
    const float mTotalCount = 6, Hurry = 2;

    const int RebornTime = 11; // seconds on the clock
    const float FirstVoice = 15;

    UIButton? mBtnClose;
    UIImage? mImgFill, mImgHint;
    UIText? mTxtDis, mTxtNum, mTxtDiamond, mTxtHad;
    SceneObject? mObjTipContent, mObjFree;
    float mCurCount;

    static CMGamePanel? Race => RCUILogic.Instance.GetGamePanel();

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("BtnClick", HurryUp);
        GetButton("BtnReborn", CheckRebornProp);
        mBtnClose = GetButton("BtnClose", DisplayEnd);
        mImgFill = GetElement<UIImage>("BtnReborn/ImgFill");
        mImgHint = GetElement<UIImage>("BtnReborn/Hint");
        mTxtHad = GetElement<UIText>("BtnReborn/Had");
        mObjFree = Object.Find("BtnReborn/Free");
        mObjTipContent = Object.Find("TipContent");
        mTxtDis = GetElement<UIText>("TipContent/TxtDis");
        mTxtNum = GetElement<UIText>("TipContent/TxtNum");
        mTxtDiamond = GetElement<UIText>("Diamond/TxtDiamond");
    }

    public override void OnShow()
    {
        base.OnShow();
        SystemCaller.Instance.OnEvent("showshop", "ReBorn", "1");
        MainSceneDef.Instance.StopAllRoleAudio();
        mBtnClose?.SetActive(false);
        mCurCount = 0;
        mImgFill?.image?.Fill = 1;
        var record = RCPlayerData.Instance;
        UpdatePlayerInfo(record);
        ShowNextPlace(record);
        ShowPrice(record);
    }

    /// <summary>Shows how few metres are missing to the next place on the board.</summary>
    void ShowNextPlace(RCPlayerData record)
    {
        var rank = Race?.pCMUIEndlessInfo is { pIsShow: true } info ? info.pTopRank : 0;
        mObjTipContent?.SetActive(rank > 1);
        if (rank < 2) return;
        mTxtNum?.SetText(rank);
        mTxtDis?.SetText(record.GetRankRecord(rank) - (int)Race!.pDistance);
    }

    void ShowPrice(RCPlayerData record)
    {
        var isFree = record.pFreeRebornCount > 0;
        var own = record.GetPropNum((int)EGlobalPropID.Reborn);
        mObjFree?.SetActive(isFree);
        mTxtHad?.SetActive(!isFree && own > 0);
        mTxtHad?.SetText($"剩余{own}");
        mImgHint?.SetActive(!isFree && own == 0 && SystemCaller.Instance.ShowTip_Function != 0);
        mImgHint?.SetColor(Color.White.Fade(SystemCaller.Instance.ShowTipHD_Function == 1 ? 0.5f : 1));
    }

    public void UpdatePlayerInfo(RCPlayerData pd) => mTxtDiamond?.SetText(pd.GetPropNum((int)EGlobalPropID.Diamond));

    protected override void Update()
    {
        mCurCount += TimeManager.unscaledDeltaTime;
        if (mImgFill?.image is { } ring) ring.Fill = Math.Max(0, 1 - mCurCount / mTotalCount);
        if (mCurCount >= mTotalCount) mBtnClose?.SetActive(true);
    }

    void HurryUp()
    {
        if (mTotalCount - mCurCount >= Hurry) mCurCount += Hurry;
    }

    void DisplayEnd()
    {
        Hide();
        Open<CMVictoryPanel>();
    }

    void CheckRebornProp()
    {
        var record = RCPlayerData.Instance;
        if (record.pFreeRebornCount > 0) Purse.Change(() => record.pFreeRebornCount--);
        else Purse.Pay(new((int)EGlobalPropID.Reborn, 1));
        Reborn();
    }

    /// <summary>Closes the page; the race goes on with more time.</summary>
    public void Reborn()
    {
        Hide();
        MainSceneDef.Instance.PlayIdleRoleAudio(RCPlayerData.Instance.pInGameModelName, FirstVoice);
        PlaySound(AudioNameDef.Reborn);
        if (Race is not { pIsShow: true } race) return;
        race.pCharacter?.SetGameOver(false);
        if (race.pCMUIEndlessInfo is { pIsShow: true } info) info.ResetLimitTime(false, RebornTime);
    }

    public void onPurchaseSuccessed(int type)
    {
        if (type == (int)EIAPAction.RebornPackage) Reborn();
    }

    public void onPurchaseFailed() => UIManager.Instance.ShowTip("购买失败");
}
