using System.Collections;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace FiveLanes.Game;

/// <summary>
/// Reads the tables of the level editor. Rows stay in the order of their file; a table that isn't there is empty. A broken row is
/// reported and left out, and a broken file is no table.
/// </summary>
public static partial class GameEditorData
{
    /// <summary>Units up to here are stretches of road, up to the next only things on it. Ids compare as texts.</summary>
    public const string UnitRoadMaxID = "19999", UnitPropMaxID = "29999";

    /// <summary>Templates below it are road pieces, above it things on the road, up to the next.</summary>
    public const string RoadDetailMaxID = "39999", PropDetailMaxID = "49999";

    /// <summary>Where the tables of roads and units are read; main and assist ones are chosen by a level.</summary>
    public const string RoadID_MobilePath = "Data/Json/RoadID", RoadIDAssist_MobilePath = "Data/Json/RoadID_Assist",
        UnitRoad_MobilePath = "Data/Json/UnitRoad", UnitRoadAssist_MobilePath = "Data/Json/UnitRoad_Assist", MainRoad_MobilePath = "Data/Json/MainRoad";

    public const string PrefabNodeEndPoint = "Point/EndPoint";

    public static OrderedDictionary<string, LevelIDData> LoadJson_LevelID() => Load<LevelIDData>("Data/Json/LevelID");
    public static OrderedDictionary<string, RoadIDData> LoadJson_RoadID(string path) => Load<RoadIDData>(path);
    public static OrderedDictionary<string, UnitInfoDetail> LoadJson_UnitRoad(string path) => Load<UnitInfoDetail>(path, "Detail");
    public static OrderedDictionary<string, UnitPathData> LoadJson_UnitPath() => Load<UnitPathData>("Data/Json/UnitPath");
    public static OrderedDictionary<string, TaskIDData> LoadJson_TaskID() => Load<TaskIDData>("Data/Json/TaskID");
    public static OrderedDictionary<string, WayPointIDData> LoadJson_WayPointID() => Load<WayPointIDData>("Data/Json/WayPointID");
    public static OrderedDictionary<string, WayPointIDGroupData> LoadJson_WayPointIDGroup() => Load<WayPointIDGroupData>("Data/Json/WayPointGroupID");
    public static OrderedDictionary<string, LoadTipData> LoadJson_LoadTip() => Load<LoadTipData>("Data/Json/LoadTip");

    /// <summary>A file is an object whose first member, of any name, is the list of rows: "ID" and one member with the rest.</summary>
    static OrderedDictionary<string, T> Load<T>(string path, string member = "Data")
    {
        var table = new OrderedDictionary<string, T>();
        using var file = LoadJsonBaseData(path);
        if (file == null) return table;
        try
        {
            foreach (var row in file.RootElement.EnumerateObject().First().Value.EnumerateArray()) Add(table, row, member, path);
        }
        catch (InvalidOperationException error) { Log.Error($"{path}: {error.Message}"); }
        return table;
    }

    /// <summary>Null when there is no such text, or nothing in it.</summary>
    public static JsonDocument? LoadJsonBaseData(string path)
    {
        var holder = ObjectLoader.LoadTextAsset(path);
        var text = holder?.pText;
        holder?.Destroy();
        return ReadDocument(text, path);
    }

    static JsonDocument? ReadDocument(string? text, string path)
    {
        if (string.IsNullOrEmpty(text)) return null;
        try
        {
            var file = JsonDocument.Parse(text);
            var root = file.RootElement;
            if (root.ValueKind == JsonValueKind.Object ? root.EnumerateObject().Any() : root.ValueKind == JsonValueKind.Array && root.GetArrayLength() > 0)
                return file;
            file.Dispose();
        }
        catch (JsonException error) { Log.Error($"{path}: {error.Message}"); }
        return null;
    }

    static void Add<T>(OrderedDictionary<string, T> table, JsonElement row, string member, string path)
    {
        var id = "";
        try
        {
            if (row.TryGetProperty("ID", out var key)) id = key.ToString();
            var data = (T)Read(typeof(T), row.TryGetProperty(member, out var found) ? found : default);
            if (id == "" || !table.TryAdd(id, data)) throw new FormatException("the ID is missing or stands twice");
        }
        // The second is what a list or a record says that is none.
        catch (Exception error) when (error is FormatException or InvalidOperationException) { Log.Error($"{path} {id}: {error.Message}"); }
    }

    /// <summary>Fills the fields of a record from the members of the same name.</summary>
    static object Read(Type type, JsonElement row)
    {
        var record = Activator.CreateInstance(type)!;
        foreach (var field in type.GetFields())
        {
            if (row.ValueKind == JsonValueKind.Object && row.TryGetProperty(field.Name, out var value) && value.ValueKind != JsonValueKind.Null)
                field.SetValue(record, Value(field.FieldType, value));
            else if (field.IsDefined(typeof(RequiredMemberAttribute), false)) throw new FormatException($"{field.Name} is missing");
        }
        return record;
    }

    /// <summary>Texts may be written as numbers.</summary>
    static object Value(Type type, JsonElement value)
    {
        if (type == typeof(string)) return value.ToString();
        if (type == typeof(Pose)) return Pose.Parse(value.ToString());
        if (!type.IsAssignableTo(typeof(IList))) return Read(type, value);
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var item in value.EnumerateArray()) list.Add(Read(type.GenericTypeArguments[0], item));
        return list;
    }
}
