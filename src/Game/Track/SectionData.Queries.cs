namespace FiveLanes.Game;

// Changes to another road during a race, and questions about the road: i is the index of a stretch, j that of a unit in it.
public sealed partial class SectionData
{
    /// <summary>Kinds of sections.</summary>
    public const int NormalLevel = 0, SkyLevel = 1, SubwayLevel = 2, WaterLevel = 3;

    const int SectionVariants = 10;

    public int curSectionStyle { get; private set; }

    // The new road begins after the stretch that is being laid.

    public void SetSectionStyle(int style) => curSectionStyle = style;
    public void ChangeLevelScene(List<string> list) => LevelScene = list;
    public void ChangeToSkySection(int level, int baseData) => SetLevelScene_WithBaseData(level, baseData);
    public void ChangeToSubwaySection(int level, int baseData) => SetLevelScene_WithBaseData(level, baseData);
    public void ChangeToWaterSection(int level, int baseData) => SetLevelScene_WithBaseData(level, baseData);

    /// <param name="baseData">Row of the road; 0: any of the level's variants.</param>
    public void SetLevelScene_WithBaseData(int level, int baseData)
    {
        GetLevelID_EditorMode(level);
        if (baseData == 0) SetLevelScene_Level(level);
        else LevelScene = GetLevelListScene(LevelIDScene[$"{baseData}"].Grammar);
    }

    public void SetLevelScene_Level(int level) =>
        LevelScene = GetLevelListScene(LevelIDScene[$"{AnyVariant(level, SectionVariants)}"].Grammar);

    /// <summary>Back to the level's own road.</summary>
    public void RecoverLevelScene() => LevelScene = OriginalLevelScene;

    // What stands where

    public EditorRoadMode Get_EditorRoadMode() => SectionEditorRoadMode;
    public int GetLevelSceneLength() => LevelScene.Count;

    /// <summary>Index of the last stretch.</summary>
    public int GetLevelSceneCount() => LevelScene.Count - 1;

    public string GetRoadIDKey(int i) => LevelScene[i];
    public int GetRoadMode(int i) => int.Parse(RoadAt(i).Mode);
    public int GetTask(int i) => int.Parse(RoadAt(i).Task);
    public int GetTaskCount(int i) => int.Parse(RoadAt(i).TaskCount);
    public List<string> GetRoadIDSceneSplit(int i) => RoadAt(i).pGroup();
    public int GetRoadIDListCount(int i) => RoadAt(i).pDList().Count;
    public UnitInfoDetail GetUnitInfoDetail(int i, int j) => GetUnitInfoDetail_Split(RoadAt(i).DList, j);
    public UnitInfoDetail GetUnitInfoDetail_Split(string dlist, int j) => GetUnitInfoDetail_Key(dlist.Split('|')[j]);

    RoadIDData RoadAt(int i) => Roads[LevelScene[i]];

    // Chance

    public static string GetLevelFilter(List<string> list) => list[RandomHelper.GetRandom(list.Count)];
    public static string GetLevelFilter_Except(List<string> list, string exceptID) => GetLevelFilter(list.FindAll(id => id != exceptID));

    /// <summary>The units of one of these stretches.</summary>
    public string GetLevelFilter_RoadIDScene(List<string> list) => Roads[GetLevelFilter(list)].DList;

    /// <param name="exceptID">The last one drawn, which isn't drawn again; becomes the new one.</param>
    public string GetLevelFilter_RoadIDScene_Except(List<string> list, ref string exceptID) => Roads[exceptID = GetLevelFilter_Except(list, exceptID)].DList;

    /// <summary>The units of a stretch's chain, one link after the other.</summary>
    public string GetLevelFilter_RoadIDScene_Chain(int i, ref int chain) => GetChained(LevelScene[i], chain++).DList;
}
