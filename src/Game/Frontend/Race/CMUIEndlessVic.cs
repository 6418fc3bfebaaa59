namespace FiveLanes.Game;

/// <summary>Distance, earnings and the new place on the board of an endless race.</summary>
public sealed class CMUIEndlessVic : CMUIElementVic
{
    const float CountTime = 1;

    /// <summary>A player who was further down starts the climb from here.</summary>
    const int LowestShownRank = 100;

    UIButton? mBtnClose;
    UIText? mTxtRank, mTxtDis, mTxtCoin, mTxtDiamond, mTxtTipCoin, mTxtTipDiamond;
    SceneObject? mObjRank, mObjTip;

    public override void OnCreate()
    {
        base.OnCreate();
        mBtnClose = CloseButton("UI/BtnClose");
        mObjRank = Object.Find("UI/Content/Rank");
        mTxtRank = GetElement<UIText>("UI/Content/Rank/Text");
        mTxtDis = GetElement<UIText>("UI/Content/Award/Dis/TxtDis");
        mTxtCoin = GetElement<UIText>("UI/Content/Award/Info/TxtCoin");
        mTxtDiamond = GetElement<UIText>("UI/Content/Award/Info/TxtDiamond");
        mObjTip = Object.Find("UI/Content/Award/Tip");
        mTxtTipCoin = GetElement<UIText>("UI/Content/Award/Tip/Info/TxtCoin");
        mTxtTipDiamond = GetElement<UIText>("UI/Content/Award/Tip/Info/TxtDiamond");
    }

    protected override void ResetInfoData()
    {
        mBtnClose?.SetActive(false);
        mObjRank?.SetActive(mVicPanel.pIsRankUp);
        mTxtRank?.SetText(Math.Min(mVicPanel.pLastRank, LowestShownRank));
        mTxtDis?.SetText(mVicPanel.pDistance.ToString("#,0"));
        mTxtCoin?.SetActive(false);
        mTxtDiamond?.SetActive(false);
        mObjTip?.SetActive(false);
    }

    protected override IEnumerator<Wait> DealyDisplay()
    {
        ShowUI();
        yield return Wait.Seconds(1);
        if (mVicPanel.pIsRankUp) ClimbBoard();
        yield return Wait.Seconds(0.7f);

        int coins = mVicPanel.pCoin, diamonds = mVicPanel.pDiamond;
        CountUp(mTxtCoin, coins, CountTime);
        if (diamonds > 0) CountUp(mTxtDiamond, diamonds, CountTime);
        if (coins > 0 || diamonds > 0) PlaySound(AudioNameDef.Vic_Roll, loop: true);
        ShowTaskReward(mVicPanel.pTaskCoin, diamonds);
        yield return Wait.Seconds(CountTime);

        SEHAudioManager.Instance.StopAudio(AudioNameDef.Vic_Roll);
        if (mVicPanel.pIsRankUp && mVicPanel.GetRankUpAward() is { Count: > 0 } award) ShowGetPanel.Init(award, "Image/CM/CMGetPanel", "Rank");
        mBtnClose?.SetActive(true);
        OnEndAction();
    }

    void ClimbBoard()
    {
        PlaySound(AudioNameDef.Vic_Rank);
        if (mTxtRank == null) return;
        var climb = UITweenNumberCounter.Begin(mTxtRank.Object, CountTime, (uint)mVicPanel.pNewRank);
        climb.AddOnFinished(Arrived);

        void Arrived(UITweenerBase tween)
        {
            tween.RemoveAllOnFinished();
            mVicPanel.PlayEffect("EUI_VicP_05");
        }
    }

    void ShowTaskReward(int coins, int diamonds)
    {
        mTxtTipCoin?.SetText(coins);
        mTxtTipCoin?.SetActive(coins > 0);
        mTxtTipDiamond?.SetText(diamonds);
        mTxtTipDiamond?.SetActive(diamonds > 0);
        mObjTip?.SetActive(coins > 0 || diamonds > 0);
    }
}
