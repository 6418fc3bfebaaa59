namespace FiveLanes.Game;

/// <summary>The tables that are ready when the game begins; the first of the systems.</summary>
public sealed class CfgCollectorManager : SystemBase
{
    static readonly string[] SkyMapDataName = ["SkyBox/SkyBoxDesert", "SkyBox/SkyBoxForest", "SkyBox/SkyBoxIce", "SkyBox/SkyBoxRain", "SkyBox/SkyBoxSub"];

    // Read when first asked for like all tables, but not in the middle of a race.
    static readonly Action[] LoadedAtStart =
    [
        BossData.LoadConfig, EndlessModeData.LoadConfig, GameModeData.LoadConfig, MissionNoEndData.LoadConfig, MonsterData.LoadConfig,
        PassData.LoadConfig, PaymentData.LoadConfig, PetData.LoadConfig, PetFoodData.LoadConfig, PetSkillData.LoadConfig,
        PropData.LoadConfig, RoleData.LoadConfig, RoleSkill.LoadConfig, SDaysData.LoadConfig, Shopdata.LoadConfig,
        SEHCharacterData.LoadConfig, SEHLevelAIData.LoadConfig, MonsterParData.LoadConfig, MonsterOptData.LoadConfig, DLGiftData.LoadConfig,
    ];

    public static CfgCollectorManager Instance => World.Current.Single<CfgCollectorManager>();

    // Scenes and boss of the runner game, the edition, loading tips.
    public RoadCfgReader pRoadCfgReader { get; } = new();
    public ItemCfgReader pItemCfgReader { get; } = new();
    public MaterialCfgReader pMaterialCfgReader { get; } = new();
    public EnvironmentBackgroundCfgReader pEnvironmentBackgroundCfgReader { get; } = new();
    public SceneryCfgReader pSceneryCfgReader { get; } = new();
    public BossLogicTauntCfgReader pBossLogicTauntCfgReader { get; } = new();
    public BossLogicStandCfgReader pBossLogicStandCfgReader { get; } = new();
    public BossLogicAttackCfgReader pBossLogicAttackCfgReader { get; } = new();
    public BossLogicDeadCfgReader pBossLogicDeadCfgReader { get; } = new();
    public BossLogicEnterCfgReader pBossLogicEnterCfgReader { get; } = new();
    public OnlineCtlCfgReader pOnlineCtlCfgReader { get; } = new();
    public LoadingTipsCfgReader pLoadingTipsCfgReader { get; } = new();

    // Tables of the level editor, by id. Read when first asked for: races need them, the way to the menu doesn't.
    public OrderedDictionary<string, LevelIDData> pLevelEditor => field ??= GameEditorData.LoadJson_LevelID();
    public OrderedDictionary<string, RoadIDData> pRoadIDEditor => field ??= GameEditorData.LoadJson_RoadID(GameEditorData.RoadID_MobilePath);
    public OrderedDictionary<string, RoadIDData> pRoadIDAssistEditor => field ??= GameEditorData.LoadJson_RoadID(GameEditorData.RoadIDAssist_MobilePath);
    public OrderedDictionary<string, List<string>> pRoadChainEditor => field ??= GameEditorData.LoadJson_RoadChain(pRoadIDEditor);
    public OrderedDictionary<string, List<string>> pRoadChainAssistEditor => field ??= GameEditorData.LoadJson_RoadChain(pRoadIDAssistEditor);
    public OrderedDictionary<string, UnitInfoDetail> pUnitRoadEditor => field ??= GameEditorData.LoadJson_UnitRoad(GameEditorData.UnitRoad_MobilePath);
    public OrderedDictionary<string, UnitInfoDetail> pUnitRoadAssistEditor => field ??= GameEditorData.LoadJson_UnitRoad(GameEditorData.UnitRoadAssist_MobilePath);
    public OrderedDictionary<string, UnitInfoDetail> pMainUnitRoadEditor => field ??= GameEditorData.LoadJson_UnitRoad(GameEditorData.MainRoad_MobilePath);
    public OrderedDictionary<string, UnitPathData> pUnitPathEditor => field ??= GameEditorData.LoadJson_UnitPath();
    public OrderedDictionary<string, TaskIDData> pTaskIDEditor => field ??= GameEditorData.LoadJson_TaskID();
    public OrderedDictionary<string, WayPointIDData> pWayPointIDEditor => field ??= GameEditorData.LoadJson_WayPointID();
    public OrderedDictionary<string, WayPointIDGroupData> pWayPointIDGroupEditor => field ??= GameEditorData.LoadJson_WayPointIDGroup();

    // Things that move by script.
    public OrderedDictionary<int, MonsterParData> pMonsterParDataEditor => MonsterParData.dataMap;
    public OrderedDictionary<int, MonsterOptData> pMonsterOptDataEditor => MonsterOptData.dataMap;
    public OrderedDictionary<int, VarSpeedData> pVarSpeedDataEditor => VarSpeedData.dataMap;
    public OrderedDictionary<int, PropScriptData> pPropScriptDataEditor => PropScriptData.dataMap;

    /// <summary>Skies by number: desert, forest, ice, rain, and that of sections beside the road. Null until <see cref="InitSkyMapData"/>.</summary>
    public Dictionary<int, SceneObject?>? pSkyMapData { get; private set; }

    CfgCollector[] Collectors =>
    [
        pRoadCfgReader, pItemCfgReader, pMaterialCfgReader, pEnvironmentBackgroundCfgReader, pSceneryCfgReader,
        pBossLogicTauntCfgReader, pBossLogicStandCfgReader, pBossLogicAttackCfgReader, pBossLogicDeadCfgReader, pBossLogicEnterCfgReader,
        pOnlineCtlCfgReader, pLoadingTipsCfgReader,
    ];

    protected override void OnSystemInit()
    {
        foreach (var load in LoadedAtStart) load();
        foreach (var collector in Collectors) collector.LoadCfg();
    }

    protected override void OnSystemDestroy()
    {
        foreach (var collector in Collectors) collector.Destroy();
    }

    public void InitSkyMapData()
    {
        if (pSkyMapData != null) return;
        pSkyMapData = [];
        for (var i = 0; i < SkyMapDataName.Length; i++) pSkyMapData[i] = World.Current.Assets.Template(SkyMapDataName[i]);
    }
}
