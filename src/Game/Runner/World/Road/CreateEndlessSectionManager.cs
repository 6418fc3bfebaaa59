namespace FiveLanes.Game;

/// <summary>The road of an endless run: a start, then any sections of the chosen mode.</summary>
public sealed class CreateEndlessSectionManager() : SectionSpace("EndlessSpace", keeps: 1)
{
    /// <summary>Sections that are drawn at a time.</summary>
    public const int MAX_RANDOM_SECTION_COUNT = 10;

    readonly List<string> mSectionIDList = [];

    public static CreateEndlessSectionManager Instance => World.Current.Single<CreateEndlessSectionManager>();

    /// <summary>The mode, drawn at the initialisation; null when the table is empty.</summary>
    public EndlessModeData? pEndlessModeData { get; private set; }

    protected override void OnSystemInit() => pEndlessModeData = EndlessModeData.RandomData();

    public void CreateGameScene()
    {
        mSectionIndex = 0;
        if (pEndlessModeData == null)
        {
            Logger.Error("Missing Endless Mode Data");
            return;
        }
        ResetScenery();
        mSectionIDList.AddRange(GetRandomSection(MAX_RANDOM_SECTION_COUNT, [GetRandomStartId()]));
        for (var i = 0; i < RoadDefine.PRECREATE_ROAD_COUNT; i++) CreateSection(mSectionIDList[i]);
    }

    /// <summary>A section with which a run may begin.</summary>
    public string GetRandomStartId() => pEndlessModeData!.startGroup[RandomHelper.GetRandom(pEndlessModeData.startGroup.Count)];

    /// <summary>Any section of the mode but the first ones.</summary>
    public string GetRandomSectionId() => (pEndlessModeData!.roadSection + 1 + RandomHelper.GetRandom(pEndlessModeData.count)).ToString();

    /// <param name="defaultBegin">Sections that come before the drawn ones.</param>
    public string[] GetRandomSection(int count, string[] defaultBegin) =>
        [.. defaultBegin, .. Enumerable.Range(0, count).Select(_ => GetRandomSectionId())];

    public string[] GetRandomSectionIdArray() => GetRandomSection(MAX_RANDOM_SECTION_COUNT, []);

    /// <summary>Draws more sections when all have been built.</summary>
    public void CheckSectionIDList()
    {
        if (mSectionIndex >= mSectionIDList.Count) mSectionIDList.AddRange(GetRandomSectionIdArray());
    }

    protected override void ResetScenery()
    {
        if (pEndlessModeData is { } mode) CreateScenery(mode.skyBox, mode.backGround);
    }

    public override void CreateNextSection()
    {
        CheckSectionIDList();
        CreateSection(mSectionIDList[mSectionIndex]);
    }

    /// <summary>The first section whose road goes on ahead of a runner, or null.</summary>
    public Section? GetNearestSafeRebornSection(SceneObject role) => pSectionList.Select(section => section.pSection!)
        .FirstOrDefault(section => section.pRoadList.Any(road => road.GetNearestRoad(role) != XCRoadBase.DEFAULT_NEAREST_POINT));

    public override void ExitGameScene()
    {
        base.ExitGameScene();
        mSectionIDList.Clear();
    }
}
