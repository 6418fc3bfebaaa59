namespace FiveLanes.Game;

// The countdown, and what appears as the race begins.
public sealed partial class CMGamePanel
{
    /// <summary>Leaves out the camera's flight before the countdown.</summary>
    void Skip()
    {
        SEHGameBeginManage.Instance?.SetStatus(EGameBeginStatus.Count3);
        DisplayBtnSkip(false);
    }

    /// <summary>After a pause: 3, 2, 1 in real time, then the race goes on, unless a dialog has come up meanwhile.</summary>
    public void ResumeRace()
    {
        TimeManager.Instance.GamePause(this);
        DisplayBtnPause(false);
        mTransEffect?.Find(SymbolEffect)?.SetActive(false); // the numbers stand in its place
        StartRoutine(Count());

        IEnumerator<Wait> Count()
        {
            for (var num = pListObjNums.Count; num > 0; num--)
            {
                DisplayNum(num);
                yield return Wait.RealSeconds(pListObjNums[0].Get<UITweenerBase>()!.duration);
            }
            DisplayNum(0);
            DisplayBtnPause(true);
            TimeManager.Instance.GameResume(this);
        }
    }

    /// <summary>Shows a number of the countdown; 0 hides it.</summary>
    public void DisplayNum(int num)
    {
        for (var i = 0; i < pListObjNums.Count; i++) pListObjNums[i].SetActive(i == num - 1);
        if (num > 0) PlaySound(AudioNameDef.Countdown);
    }

    /// <summary>A new player has no pause button before the guide is done.</summary>
    public void DisplayBtnPause(bool isActive) => mBtnPause?.SetActive(isActive && RCPlayerData.Instance.pIsFinishGuide);

    public void DisplayBtnSkip(bool isActive) => mBtnSkip?.SetActive(isActive);

    /// <summary>The buttons for the lanes and for the jump.</summary>
    public void DisplayLRBtn(bool isActive)
    {
        mBtnLeft?.SetActive(isActive);
        mBtnRight?.SetActive(isActive);
        mBtnJump?.SetActive(isActive);
    }

    /// <summary>Shown with the 1 of the countdown.</summary>
    public void DisplayUI()
    {
        if (pEGameType is EGameType.Fruit or EGameType.Race)
        {
            mBtnSpeed?.SetActive(true);
            After(0.2f, () => PlayEffect(GreatStartEffect));
        }
        SceneSectionManager.Instance?.SetActionStart(true);
    }

    /// <summary>The race begins, with what was bought for it.</summary>
    public void StartRunEvent()
    {
        UIElement? info = pEGameType switch
        {
            EGameType.Endless => pCMUIEndlessInfo,
            EGameType.Race => pCMUIRaceInfo,
            EGameType.Fruit => pCMUIFruitInfo,
            _ => null,
        };
        info?.Show();
        mRank = new(); // on the start line everybody has the same place
        DisplayNum(0);
        PlaySound(AudioNameDef.ReadyGo);
        mBtnSpeed?.SetActive(false);
        pIsNumCount = false;
        DisplayBtnPause(true);
        mObjContent?.SetActive(true);

        var bought = ActivityOnlineCtl.Instance;
        if (bought.pTempShield) pCharacter?.pCharacterSkill?.OpenShieldPropSkill();
        if (bought.pTempUpMaxSpeed) GreatStart();
        bought.pTempShield = bought.pTempUpMaxSpeed = false;
    }

    void GreatStart()
    {
        pCharacter?.SetCanBeginSpeedUp();
        mBtnSpeed?.SetActive(false);
        PlusDayInfo(EGlobalResetDayInfo.DayCollectGreatStart);
        BehaviourSymbolTip(SymbolType.PerfactStart);
        MainSceneDef.Instance.CommonAudio(RCPlayerData.Instance.pInGameModelName);
    }
}
