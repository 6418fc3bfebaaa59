namespace FiveLanes.Game;

/// <summary>The level editor's tables of units, for tools that look through a scene.</summary>
public sealed class AutoCreateLoad : Component
{
    public string ID = "", Des = "", Style = "0", Lock = "0", RoadPath = "Prefabs/GameScene/Road/";

    /// <summary>The tables are being analysed.</summary>
    public bool InAnalysis;

    public OrderedDictionary<string, string> IDDic { get; private set; } = [];
    public OrderedDictionary<string, UnitPathData> PathDataEditor { get; private set; } = [];
    public OrderedDictionary<string, UnitPathData> UnitPathDesEditor { get; private set; } = [];
    public OrderedDictionary<string, UnitInfoDetail> UnitRoadEditor { get; private set; } = [];

    /// <summary>Reads the tables again.</summary>
    public void EnableInit()
    {
        IDDic = [];
        PathDataEditor = GameEditorData.LoadJson_UnitPath();
        UnitPathDesEditor = GameEditorData.LoadJson_UnitPathDes();
        UnitRoadEditor = GameEditorData.LoadJson_UnitRoad(GameEditorData.UnitRoad_MobilePath);
        InAnalysis = false;
    }
}
