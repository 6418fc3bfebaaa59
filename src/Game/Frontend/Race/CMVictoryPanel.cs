namespace FiveLanes.Game;

/// <summary>The result of a race. Everything is paid and saved before anything moves, so leaving early loses nothing.</summary>
public sealed class CMVictoryPanel : UIBoxBase
{
    /// <summary>Coins of a race without a star.</summary>
    const int Consolation = 100;

    const int MetresForACoin = 100;

    /// <summary>Places of the board that bring a reward, and how many share one.</summary>
    const int LastRewardedRank = 100, RanksOfAReward = 10;

    /// <summary>After this many ticks the window has drawn at least once.</summary>
    const int TicksOfAPicture = 6;

    static readonly int[] FirstRaceGifts = [GiftPack.FirstRace, GiftPack.RaceStarts], Gifts = [GiftPack.RaceEnds];

    CMUIElementVic? mCMUIRaceVic, mCMUIFruitVic, mCMUIEndlessVic;
    SceneObject? mTransEffect;
    UIImage? mImgSnap;
    RenderTexture? snap;

    /// <summary>Of the championship and the fruit contest, 0 to 3.</summary>
    public int pStars { get; private set; }

    /// <summary>All that was paid, including <see cref="pTaskCoin"/> and <see cref="pStarAward"/>.</summary>
    public int pCoin { get; private set; }

    /// <summary>Coins for the stars, or the consolation.</summary>
    public int pStarAward { get; private set; }
    public int pTaskCoin { get; private set; }
    public int pDiamond { get; private set; }

    public bool pIsFruitPass { get; private set; }

    /// <summary>Whole metres.</summary>
    public int pDistance { get; private set; }

    // Places on the board of the endless race, before and after this one.
    public int pLastRank { get; private set; }
    public int pNewRank { get; private set; }
    public bool pIsRankUp { get; private set; }

    public override void OnCreate()
    {
        base.OnCreate();
        mCMUIFruitVic = GetElement<CMUIFruitVic>(nameof(CMUIFruitVic));
        mCMUIRaceVic = GetElement<CMUIRaceVic>(nameof(CMUIRaceVic));
        mCMUIEndlessVic = GetElement<CMUIEndlessVic>(nameof(CMUIEndlessVic));
        foreach (var element in (CMUIElementVic?[])[mCMUIFruitVic, mCMUIRaceVic, mCMUIEndlessVic])
        {
            element?.SetVicPanel(this);
            element?.SetEndAction(_ => ActiveEndAction());
            element?.OnCloseEvent = OnCloseEvent;
        }
        mTransEffect = Object.Find("Effect");
        mImgSnap = GetElement<UIImage>("Snap");
    }

    public override void OnShow()
    {
        base.OnShow();
        var record = RCPlayerData.Instance;
        record.SetHolidayTaskCur(HolidayPanel.Races, 1);

        var player = SEHCharacterManager.Instance.pPlayer;
        var audio = SEHAudioManager.Instance;
        audio.SetBGVolume(0.2f);
        audio.StopAudio(AudioNameDef.Game_Fly);
        player?.pCharacterSkill?.StopSkill();
        PlaySound(AudioNameDef.Vic);
        MainSceneDef.Instance.StopAllRoleAudio();
        foreach (var effect in mTransEffect?.Children ?? []) effect.SetActive(false);

        if (GameStateManager.Instance.pCurrentGS?.GetUIPage<CMGamePanel>() is not { } race) return;
        race.Hide();
        Purse.Give([], () =>
        {
            Pay(record, race, place: player?.pCurRanking ?? 0);
            if (pStars > 0) OpenNextLevel(record);
        });
        Report(race.pEGameType, record);

        HideElements();
        Element(race.pEGameType)?.Show();
    }

    public override void OnHide()
    {
        base.OnHide();
        HideElements();
        mImgSnap?.SetActive(false);
        snap?.Release();
        SEHAudioManager.Instance.StopBackground();
        SEHAudioManager.Instance.StopAllAudio();
    }

    CMUIElementVic? Element(EGameType type) => type switch
    {
        EGameType.Fruit => mCMUIFruitVic,
        EGameType.Race => mCMUIRaceVic,
        EGameType.Endless => mCMUIEndlessVic,
        _ => null,
    };

    void HideElements()
    {
        mCMUIFruitVic?.Hide();
        mCMUIRaceVic?.Hide();
        mCMUIEndlessVic?.Hide();
    }

    // Rewards

    void Pay(RCPlayerData record, CMGamePanel race, int place)
    {
        var type = race.pEGameType;
        pDistance = (int)race.pDistance;
        pTaskCoin = race.pTaskCoin;
        pCoin = race.pCoin + pTaskCoin;
        pDiamond = race.pTaskDiamond;
        pIsFruitPass = race.pIsFruitPass;
        pStars = type switch
        {
            EGameType.Race when place is 1 or 2 or 3 => 4 - place,
            EGameType.Fruit when pIsFruitPass => 3,
            _ => 0,
        };

        pStarAward = type == EGameType.Endless ? 0 : pStars == 0 ? Consolation : StarCoins.Take(pStars).Sum();
        pCoin += pStarAward;

        if (type == EGameType.Endless) PayDistance(record, race);
        else
        {
            race.PlusDayInfo(EGlobalResetDayInfo.DayCollectFinishRace);
            if (type == EGameType.Race && place == 1) race.PlusDayInfo(EGlobalResetDayInfo.DayCollectRankRaceTop);
        }
        foreach (var (counter, count) in race.pDicDayInfo) record.SetResetInfo(counter, count);
        record.AddAll((int)EGlobalPropID.Coin, pCoin);
        record.AddAll((int)EGlobalPropID.Diamond, pDiamond);
        record.pDistanceCount += pDistance;
    }

    /// <summary>Coins for the first, second and third star.</summary>
    public static List<int> StarCoins => CMLevelData.dataMap[RCPlayerData.Instance.pCurUniqueLevelID].pPassGet;

    /// <summary>Pays an endless race: for its distance, its tasks and a better place on the board.</summary>
    void PayDistance(RCPlayerData record, CMGamePanel race)
    {
        race.PlusDayInfo(EGlobalResetDayInfo.DayCollectEndlessDis, pDistance);
        race.PlusDayInfo(EGlobalResetDayInfo.DayCollectFinishEndless);
        pCoin += pDistance / MetresForACoin;
        if (race.pTaskCount == 1) pCoin += 500;
        else pDiamond += race.pTaskCount switch { 0 => 0, 2 => 5, _ => 10 };

        record.pIsOpenRank = true;
        record.GetRankTop20(out var last);
        record.pBestEndlessDis = Math.Max(record.pBestEndlessDis, pDistance);
        record.GetRankTop20(out var now);
        (pLastRank, pNewRank, pIsRankUp) = (last, now, now < last && now <= LastRewardedRank);
        Log.Info($"New={now}   Last={last}");
        if (!pIsRankUp) return;
        var award = GetRankUpAward();
        record.AddAll(award.Id, award.Count);
    }

    /// <summary>What the new place on the board brings.</summary>
    public Amount GetRankUpAward()
    {
        var index = (pNewRank - 1) / RanksOfAReward;
        Log.Info($"Result={index}");
        return Amount.Parse(GlobalInitValue.pEndlessRankUpAward[index]);
    }

    void OpenNextLevel(RCPlayerData record)
    {
        var level = record.pCurUniqueLevelID;
        if (!record.GetUniqueLevelUnLock(level + 1)) record.SetUniqueLevelUnLock(level + 1);
        record.SetDiffcultyDegree(level, 1);
    }

    void Report(EGameType type, RCPlayerData record)
    {
        var level = record.pCurSelectLevel.ToString();
        if (pStars > 0 || type == EGameType.Endless) SystemCaller.Instance.FinishLevel(level);
        else SystemCaller.Instance.FailLevel(level);
    }

    // A still picture of the race behind the result

    public void TakeSnap()
    {
        mImgSnap?.SetActive(false);
        if (SEHCameraManage.Instance is { } race) StartRoutine(CaptureScreen(race.pCamera));
    }

    /// <summary>A second camera in the same place draws the picture, and is then removed.</summary>
    IEnumerator<Wait> CaptureScreen(Camera came)
    {
        snap?.Release();
        snap = new(1280, 720, "snap");
        var eye = new SceneObject("Snap", came.Object).Add<Camera>();
        (eye.FieldOfView, eye.Near, eye.Far, eye.Mask, eye.Target) = (came.FieldOfView, came.Near, came.Far, came.Mask, snap);
        for (var tick = 0; tick < TicksOfAPicture; tick++) yield return Wait.Tick;
        eye.Object.Destroy();
        mImgSnap?.SetSprit(snap);
        mImgSnap?.SetActive(true);
    }

    // For the elements

    /// <summary>Starts an effect, or starts it over.</summary>
    public void PlayEffect(string name)
    {
        var effect = mTransEffect?.Find(name);
        effect?.SetActive(false);
        effect?.SetActive(true);
    }

    /// <summary>Ends an effect after this many seconds.</summary>
    public void HideEffect(string name, float hideTime)
    {
        if (mIsShow) StartRoutine(Later());

        IEnumerator<Wait> Later()
        {
            yield return Wait.Seconds(hideTime);
            mTransEffect?.Find(name)?.SetActive(false);
        }
    }

    /// <summary>All is shown: the moment for a gift pack, and then for the present for followers.</summary>
    public void ActiveEndAction()
    {
        var gifts = RCPlayerData.Instance.pCurUniqueLevelID == 0 ? FirstRaceGifts : Gifts;
        UIManager.Instance.GiftClickList([.. gifts], _ => XCOfficialPanel.Offer(1 << 1), 0);
    }

    public void OnCloseEvent() => GameStateManager.Instance.ChangeGS<GSMain>();
}
