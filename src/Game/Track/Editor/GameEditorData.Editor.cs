using System.Text.Json;

namespace FiveLanes.Game;

// Tables that only the level editor's tools read.
public static partial class GameEditorData
{
    /// <summary>Parents of what the editor works on, and of the road piece and the things in an edited unit.</summary>
    public const string LevelIDParent = "LevelIDParent", RoadIDParent = "RoadIDParent", UnitRoadParent = "UnitRoadParent",
        PrefabRoadItem = "RoadItem", PrefabPropItem = "PropItem";

    public static OrderedDictionary<string, RebornIDData> LoadJson_RebornID() => Load<RebornIDData>("Data/Json/RebornID");
    public static OrderedDictionary<string, PropGroupEditorData> LoadJson_PropGroup() => Load<PropGroupEditorData>("Data/Json/PropGroup", "Detail");
    public static OrderedDictionary<string, LightMapEditorData> LoadJson_LightMap() => Load<LightMapEditorData>("Data/Json/LightMapEditor");
    public static OrderedDictionary<string, MaterialEditorData> LoadJson_Material() => Load<MaterialEditorData>("Data/Json/MaterialEditor");

    /// <summary>Numbers of the editor's tips.</summary>
    public static List<string> LoadJson_LoadTipList() => [.. LoadJson_LoadTip().Keys];

    /// <summary>The templates with nothing but their descriptions.</summary>
    public static OrderedDictionary<string, UnitPathData> LoadJson_UnitPathDes() =>
        new(Load<Description>("Data/Json/UnitPathDes").Select(row =>
            KeyValuePair.Create(row.Key, new UnitPathData { Type = "", Path = "", Use = "", Amo = "", Des = row.Value.Des })));

    sealed class Description
    {
        public string Des = "";
    }

    /// <summary>Always empty: the editor writes this table and never reads it.</summary>
    public static OrderedDictionary<string, TextClass> LoadJson_TextClass() => [];

    /// <summary>The steps of each robot.</summary>
    public static OrderedDictionary<string, List<RobotAction>> LoadJson_RobotAction(OrderedDictionary<string, RobotAIData> data) =>
        new(data.Select(row => KeyValuePair.Create(row.Key, row.Value.Action.Split('|').Select(ReadAction).ToList())));

    static RobotAction ReadAction(string action)
    {
        var parts = action.Split(':');
        return new(parts[0], parts.ElementAtOrDefault(1) ?? "");
    }

    /// <summary>A file of the editor below the folder of the assets, made when it isn't there; null without content.</summary>
    public static JsonDocument? LoadJsonFileStream(string path)
    {
        var file = Path.Join(DataFolder, path);
        if (!File.Exists(file)) SafeFile.Write(file, "");
        return ReadDocument(File.ReadAllText(file), path);
    }
}
