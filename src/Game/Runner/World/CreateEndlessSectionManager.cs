namespace FiveLanes.Game;

/// <summary>The road of an endless run: a start, then any sections of the chosen mode.</summary>
public sealed class CreateEndlessSectionManager() : SectionSpace("EndlessSpace")
{
    const int MAX_RANDOM_SECTION_COUNT = 10;

    readonly List<string> mSectionIDList = [];

    public static CreateEndlessSectionManager Instance => World.Current.Single<CreateEndlessSectionManager>();

    /// <summary>Drawn at the initialisation; null when there is none.</summary>
    public EndlessModeData? pEndlessModeData { get; private set; }

    protected override void OnSystemInit() => pEndlessModeData = EndlessModeData.RandomData();

    public void CreateGameScene()
    {
        mSectionIndex = 0;
        if (pEndlessModeData is not { } mode)
        {
            Logger.Error("Missing Endless Mode Data");
            return;
        }
        ResetScenery();
        mSectionIDList.Add(mode.startGroup[RandomHelper.GetRandom(mode.startGroup.Count)]);
        AddRandomSections(mode);
        for (var i = 0; i < RoadDefine.PRECREATE_ROAD_COUNT; i++) AppendSection(mSectionIDList[i]);
    }

    void AddRandomSections(EndlessModeData mode)
    {
        for (var i = 0; i < MAX_RANDOM_SECTION_COUNT; i++)
            mSectionIDList.Add((mode.roadSection + RandomHelper.GetRandom(1, mode.count + 1)).ToString());
    }

    protected override void ResetScenery()
    {
        if (pEndlessModeData is { } mode) CreateScenery(mode.skyBox, mode.backGround);
    }

    protected override void CreateNextSection()
    {
        if (mSectionIndex >= mSectionIDList.Count) AddRandomSections(pEndlessModeData!);
        AppendSection(mSectionIDList[mSectionIndex]);
    }

    public override void ExitGameScene()
    {
        base.ExitGameScene();
        mSectionIDList.Clear();
    }
}
