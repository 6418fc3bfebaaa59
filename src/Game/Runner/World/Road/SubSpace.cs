namespace FiveLanes.Game;

/// <summary>A place that is visited from within a run: only the sections of one row of the level table.</summary>
public abstract class SubSpace(string define, int keeps = 0) : SectionSpace(define, keeps)
{
    List<string> mSectionIDList = [];

    /// <summary>The space's row of <see cref="LevelConfig"/>.</summary>
    public int pLevelID { get; set; }

    public virtual void CreateGameScene()
    {
        mSectionIndex = 0;
        mSectionIDList = LevelConfig.Instance.GetSectionIDList(pLevelID);
        ResetScenery();
        pEndPoint = EndPointOf(pLevelID);
        for (var i = 0; i < RoadDefine.PRECREATE_ROAD_COUNT; i++) CreateNextSection();
    }

    protected override void ResetScenery() => CreateLevelScenery(pLevelID);

    public override void CreateNextSection()
    {
        if (mSectionIndex < mSectionIDList.Count) CreateSection(mSectionIDList[mSectionIndex]);
    }
}
