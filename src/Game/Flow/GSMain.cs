namespace FiveLanes.Game;

/// <summary>The menus of the racing game.</summary>
public sealed class GSMain : GameState
{
    public const string SCENE_NAME = "MainScreen";

    /// <summary>A role as the menu shows it.</summary>
    const string IDLE_PATH = "Prefabs/Characters/{0}_UI";

    static readonly Type[] Pages =
    [
        typeof(CMMainScene), typeof(CMStartPanel), typeof(CMMainPanel), typeof(CMCarPanel), typeof(CMRankEditorPanel), typeof(CMTaskPanel),
        typeof(CMShopPanel), typeof(CMSignPanel), typeof(CMGetPanel), typeof(CMGetRolePanel), typeof(CMGiftPanel), typeof(CMSettingPanel),
        typeof(CMTipPanel), typeof(CMFreeAwardPanel), typeof(CMFreeToyPanel), typeof(CMGameBuyPanel), typeof(CMGamePanel),
        typeof(CMGuidePanel), typeof(CMLevelPanel), typeof(CMPausePanel), typeof(CMRebornPanel), typeof(CMVictoryPanel), typeof(CMVSPanel),
        typeof(CMUISignTip),
    ];

    /// <summary>A class of its own, because a world keeps one object of each class.</summary>
    sealed class PageTypes : List<Type>;

    /// <summary>Pages that the next menu opens with.</summary>
    static PageTypes typeList => World.Current.Single<PageTypes>();

    public static void JumpToUI(Type ui) => typeList.Add(ui);

    public GSMain()
    {
        pGameState = EGameState.GSMain;
        pGameMode = EGameMode.UI;
    }

    public override void JumpGS()
    {
        HidePages();
        LoadScene(SCENE_NAME);
    }

    /// <summary>The first visit makes all pages and fills the track's pools, one thing at a time, so that the bar keeps moving.</summary>
    protected override IEnumerator<Wait> OnPreloadingRes()
    {
        const int soundStep = 14, roadStep = 30, lastRoadStep = 50, lastStep = 60;
        SectionInit();
        SetTarget(35);
        RCUILogic.Instance.PreLoadSensityWords();
        var pages = new Queue<Type>(Pages);
        for (var step = 1; step <= lastStep; step++)
        {
            yield return Wait.Seconds(0.05f);
            if (step == soundStep) SEHAudioManager.Instance.PreLoad();
            else if (pages.TryDequeue(out var page)) CreateAndGetUIPage(page);
            else if (step is >= roadStep and <= lastRoadStep) sceneManager!.InitStep4(step - roadStep);
            SetTarget(step switch { 7 => 40, 14 => 45, 25 => 50, 34 => 55, 40 => 60, 50 => 80, lastStep => 100, _ => 0 });
        }
    }

    protected override IEnumerator<Wait> OnPreloadingResAgain()
    {
        const int soundStep = 14, lastStep = 19;
        SectionInit();
        SetTarget(35);
        for (var step = 1; step <= lastStep; step++)
        {
            yield return Wait.Seconds(0.01f);
            if (step == soundStep) SEHAudioManager.Instance.PreLoad();
            SetTarget(step switch { 13 => 38, soundStep => 40, 18 => 50, lastStep => 100, _ => 0 });
        }
    }

    static void SetTarget(int percent)
    {
        if (percent > 0) GameSceneManager.Instance.SetTargetProcess(percent);
    }

    /// <summary>Reads a role's model before it is shown.</summary>
    public void InitIdle(int id)
    {
        var path = string.Format(IDLE_PATH, id);
        if (World.Current.Assets.Template(path) == null) Logger.Error($"Missing {path}");
    }

    protected override void OnFinishLoadingScene()
    {
        var audio = SEHAudioManager.Instance;
        audio.ClearAllAudio();
        audio.PlayAudio(AudioNameDef.Background, true, true, AudioType.BgMusic);
        audio.SetBGVolume(1);
        CreateAndGetUIPage<CMMainScene>()?.Show();
        var pd = RCPlayerData.Instance;
        if (pd.pIsFirstGame)
        {
            pd.pIsFirstGame = false;
            pd.Save();
            CreateAndGetUIPage<CMStartPanel>()?.Show();
        }
        else CreateAndGetUIPage<CMMainPanel>()?.Show();
        if (typeList.Count == 0) return;
        foreach (var page in typeList) CreateAndGetUIPage(page)?.Show();
        typeList.Clear();
        MainSceneDef.Instance.Hush(); // they cover the driver who greets on the menu
    }

    /// <summary>Waits for the menu: nothing is lost while the game runs, and a race is no time to read.</summary>
    protected override void OnGameStateUpdate(float deltaTime)
    {
        if (GameSceneManager.Instance.IsLoading || UIManager.Instance.IsShown<CMTipPanel>() || !World.Current.TakeSaveFault()) return;
        UIManager.Instance.ShowTip("进度存不了！\n磁盘可能满了，请爸爸妈妈看看。\n清理好以前，先别退出。");
    }
}
