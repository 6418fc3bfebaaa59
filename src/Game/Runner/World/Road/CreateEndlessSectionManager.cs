namespace FiveLanes.Game;

/// <summary>The road of an endless run: a start, then any sections of the chosen mode.</summary>
public sealed class CreateEndlessSectionManager() : SectionSpace("EndlessSpace")
{
    const int MAX_RANDOM_SECTION_COUNT = 10;

    /// <summary>Number of other sections before one comes again, if there are that many.</summary>
    const int Apart = 4;

    readonly List<string> mSectionIDList = [];

    public static CreateEndlessSectionManager Instance => World.Current.Single<CreateEndlessSectionManager>();

    /// <summary>The mode, drawn at the initialisation; null when the table is empty.</summary>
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
        for (var i = 0; i < RoadDefine.PRECREATE_ROAD_COUNT; i++) CreateSection(mSectionIDList[i]);
    }

    void AddRandomSections(EndlessModeData mode)
    {
        string[] all = [.. Enumerable.Range(mode.roadSection + 1, mode.count).Select(id => id.ToString())];
        for (var i = 0; i < MAX_RANDOM_SECTION_COUNT; i++)
        {
            string[] fresh = [.. all.Except(mSectionIDList.TakeLast(Math.Min(Apart, mode.count - 1)))];
            mSectionIDList.Add(fresh[RandomHelper.GetRandom(fresh.Length)]);
        }
    }

    protected override void ResetScenery()
    {
        if (pEndlessModeData is { } mode) CreateScenery(mode.skyBox, mode.backGround);
    }

    protected override void CreateNextSection()
    {
        if (mSectionIndex >= mSectionIDList.Count) AddRandomSections(pEndlessModeData!);
        CreateSection(mSectionIDList[mSectionIndex]);
    }

    public override void ExitGameScene()
    {
        base.ExitGameScene();
        mSectionIDList.Clear();
    }
}
