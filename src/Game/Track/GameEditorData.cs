using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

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

    public const string PrefabNodeEndPoint = "Point/EndPoint";

    static readonly JsonSerializerOptions Reading = new()
    {
        IncludeFields = true,
        Converters = { new AnyText() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { LeaveOutNulls } },
    };

    public static OrderedDictionary<string, LevelIDData> LoadJson_LevelID() => Load<LevelIDData>("Data/Json/LevelID");
    public static OrderedDictionary<string, RoadIDData> LoadJson_RoadID(string path) => Load<RoadIDData>(path);
    public static OrderedDictionary<string, UnitInfoDetail> LoadJson_UnitRoad(string path) => Load<UnitInfoDetail>(path, "Detail");
    public static OrderedDictionary<string, UnitPathData> LoadJson_UnitPath() => Load<UnitPathData>("Data/Json/UnitPath");
    public static OrderedDictionary<string, TaskIDData> LoadJson_TaskID() => Load<TaskIDData>("Data/Json/TaskID");
    public static OrderedDictionary<string, WayPointIDData> LoadJson_WayPointID() => Load<WayPointIDData>("Data/Json/WayPointID");
    public static OrderedDictionary<string, WayPointIDGroupData> LoadJson_WayPointIDGroup() => Load<WayPointIDGroupData>("Data/Json/WayPointGroupID");

    /// <summary>A file is an object whose first member, of any name, is the list of rows: "ID" and one member with the rest.</summary>
    static OrderedDictionary<string, T> Load<T>(string path, string member = "Data")
    {
        var table = new OrderedDictionary<string, T>();
        var holder = ObjectLoader.LoadTextAsset(path);
        if (string.IsNullOrEmpty(holder?.pText)) return table;
        try
        {
            using var file = JsonDocument.Parse(holder.pText);
            foreach (var row in file.RootElement.EnumerateObject().First().Value.EnumerateArray()) Add(table, row, member, path);
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException) { Logger.Error($"{path}: {error.Message}"); }
        finally { holder.Destroy(); }
        return table;
    }

    static void Add<T>(OrderedDictionary<string, T> table, JsonElement row, string member, string path)
    {
        var id = row.TryGetProperty("ID", out var key) ? key.ToString() : "";
        try
        {
            var data = row.TryGetProperty(member, out var found) ? found.Deserialize<T>(Reading) : JsonSerializer.Deserialize<T>("{}", Reading);
            if (id == "" || !table.TryAdd(id, data!)) throw new JsonException("the ID is missing or stands twice");
        }
        catch (JsonException error) { Logger.Error($"{path} {id}: {error.Message}"); }
    }

    /// <summary>Null counts as left out: the default stays.</summary>
    static void LeaveOutNulls(JsonTypeInfo type)
    {
        foreach (var property in type.Properties)
            if (property.Set is { } set) property.Set = (row, value) => { if (value != null) set(row, value); };
    }

    /// <summary>Numbers are read as their text.</summary>
    sealed class AnyText : JsonConverter<string>
    {
        public override string? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType != JsonTokenType.Number) return reader.GetString();
            using var number = JsonDocument.ParseValue(ref reader);
            return number.RootElement.GetRawText();
        }

        public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WriteStringValue(value);
    }
}
