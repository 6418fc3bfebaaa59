/*
 * Turns the editor's tables into JSON texts below the folder of the assets, and adds rows to the
 * tables in memory. The SaveJson overloads choose order, path and member name, then pass through
 * Save and Json to SaveJsonBaseData, which writes the file. The adding methods change only the
 * table they are given, so a new row reaches the disk with the next SaveJson. What is written here
 * has to suit Load, which looks for "ID" and one named member in each row.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;

namespace FiveLanes.Game;

// How the level editor writes its tables and adds rows to them.
public static partial class GameEditorData
{
    const string Tables = "/Resources/Data/Json/";

    /// <summary>
    /// Paths for saving start at DataFolder and have an extension. The ones for loading, such as
    /// RoadID_MobilePath, name the same tables without "/Resources/" and ".txt", so the two kinds
    /// can't be swapped.
    /// </summary>
    public const string LevelID_Path = Tables + "LevelID.txt", RoadID_Path = Tables + "RoadID.txt", RoadIDAssist_Path = Tables + "RoadID_Assist.txt",
        UnitRoad_Path = Tables + "UnitRoad.txt", UnitRoadAssist_Path = Tables + "UnitRoad_Assist.txt", MainRoad_Path = Tables + "MainRoad.txt",
        Unit_Path = Tables + "UnitPath.txt";

    /// <summary>
    /// Rows keep their data in public fields, which the serializer skips unless IncludeFields is
    /// set. The relaxed encoder leaves signs such as &amp; and + readable.
    /// </summary>
    static readonly JsonSerializerOptions Written = new()
    {
        IncludeFields = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, Converters = { new PoseText() },
    };

    /// <summary>The folder of the assets, in which the resources lie.</summary>
    public static string DataFolder => Path.GetDirectoryName(World.Current.Assets.Folder)!;

    /// <param name="path">Below <see cref="DataFolder"/>.</param>
    public static void SaveJsonBaseData(string strJson, string path) => SafeFile.Write(Path.Join(DataFolder, path), strJson);

    public static void SaveJson(OrderedDictionary<string, LevelIDData> table) => Save(Sorted(table), LevelID_Path);
    public static void SaveJson(OrderedDictionary<string, RoadIDData> table, string path) => Save(Sorted(table), path);
    /// <summary>
    /// "Detail" has to match the member that LoadJson_UnitRoad asks for; under another name Load
    /// wouldn't find the row's contents.
    /// </summary>
    public static void SaveJson(OrderedDictionary<string, UnitInfoDetail> table, string path) => Save(Sorted(table), path, "Detail");
    public static void SaveJson(OrderedDictionary<string, UnitPathData> table) => Save(Sorted(table), Unit_Path);
    public static void SaveJson(OrderedDictionary<string, RobotAIData> table) => Save(Sorted(table), Tables + "UnitRobot.txt");
    public static void SaveJson(OrderedDictionary<string, TaskIDData> table) => Save(Sorted(table), Tables + "TaskID.txt");
    public static void SaveJson(OrderedDictionary<string, RebornIDData> table) => Save(Sorted(table), Tables + "RebornID.txt");
    public static void SaveJson(OrderedDictionary<string, WayPointIDGroupData> table) => Save(Sorted(table), Tables + "WayPointGroupID.txt");
    public static void SaveJson(OrderedDictionary<string, PropGroupEditorData> table) => Save(Sorted(table), Tables + "PropGroup.txt", "Detail");
    /// <summary>
    /// This table and the next keep the order they have in memory.
    /// </summary>
    public static void SaveJson(OrderedDictionary<string, LightMapEditorData> table) => Save(table, Tables + "LightMapEditor.txt");
    public static void SaveJson(OrderedDictionary<string, MaterialEditorData> table) => Save(table, Tables + "MaterialEditor.txt");

    /// <summary>The only table that is sorted by number.</summary>
    public static void SaveJson(OrderedDictionary<string, LoadTipData> table) =>
        Save(table.Select(row => KeyValuePair.Create($"{int.Parse(row.Key)}", row.Value)).OrderBy(row => int.Parse(row.Key)), Tables + "LoadTip.txt");

    /// <summary>Leaves out the actions, because only those of groups are ever read.</summary>
    public static void SaveJson(OrderedDictionary<string, WayPointIDData> table) => Save(Sorted(table).Select(row => KeyValuePair.Create(row.Key,
        new { row.Value.Des, row.Value.Grammar, GrammarAction = (string?)null, row.Value.MarkPath, row.Value.MarkDegree })), Tables + "WayPointID.txt");

    /// <summary>The templates with nothing but their descriptions.</summary>
    public static void SaveJsonDes(OrderedDictionary<string, UnitPathData> table) => Save(Sorted(table).Select(row => KeyValuePair.Create(row.Key,
        new { Type = (string?)null, Path = (string?)null, Use = (string?)null, Amo = (string?)null, Consumption = (string?)null, row.Value.Des })), Tables + "UnitPathDes.txt");

    /// <summary>
    /// Doesn't go through Save, because its rows have "name" and "ListData" side by side instead of
    /// an ID and one member. The name is the row's key, not its own name property, and entries that
    /// are only in GetMapData aren't written.
    /// </summary>
    public static void SaveJson(OrderedDictionary<string, TextClass> table) => SaveJsonBaseData(
        Json(new { ManagetList = table.Select(row => new { name = row.Key, row.Value.ListData }) }), Tables + "TextClass.txt");

    /// <summary>Ids compare as texts: "10" comes before "9".</summary>
    static IEnumerable<KeyValuePair<string, T>> Sorted<T>(OrderedDictionary<string, T> table) => table.OrderBy(row => row.Key, StringComparer.Ordinal);

    /// <summary>
    /// Gives {"ManagerList":[{"ID":"30001","Data":{…}}]}. The rows are typed as object, so that the
    /// serializer goes by their real type, anonymous ones included. The whole text is made before
    /// the file is touched: a row that can't be serialized throws and leaves the old file alone.
    /// </summary>
    static void Save<T>(IEnumerable<KeyValuePair<string, T>> rows, string path, string member = "Data") => SaveJsonBaseData(
        Json(new { ManagerList = rows.Select(row => new Dictionary<string, object?> { ["ID"] = row.Key, [member] = row.Value }) }), path);

    /// <summary>In plain ASCII, without blanks between its parts.</summary>
    static string Json(object root) => Regex.Replace(JsonSerializer.Serialize(root, Written), "[^ -~]", static letter => $"\\u{(int)letter.Value[0]:x4}");

    sealed class PoseText : JsonConverter<Pose>
    {
        public override Pose Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Pose.Parse(reader.GetString());
        /// <summary>
        /// A pose at (0, 0, -10) without a turn and with size 1 becomes "0*0*-10^0*0*0^1*1*1". Only
        /// the turn is rounded, to thousandths of a degree; place and size keep seven digits.
        /// </summary>
        public override void Write(Utf8JsonWriter writer, Pose pose, JsonSerializerOptions options) =>
            writer.WriteStringValue(GetCompress(pose.Position, Vector3.Round(Turn.ToEuler(pose.Rotation) * 1000) / 1000, pose.Scale)); // exact enough, and no 89.99999
    }

    // New rows: the next id, with the contents of the last row. Without a last row they throw, and the table stays as it is.

    public static void AddJson<T>(OrderedDictionary<string, T> IDM) => AddLike(IDM, GetMaxKey(IDM.Keys));

    /// <param name="Type">0: a stretch of road, else things on it.</param>
    public static void AddJson(OrderedDictionary<string, UnitInfoDetail> IDM, int Type) =>
        AddLike(IDM, GetMaxKey(IDM.Keys, Type == 0 ? UnitRoadMaxID : UnitPropMaxID));

    /// <param name="Type">0: a road piece, else a thing on the road.</param>
    public static void AddJson(OrderedDictionary<string, UnitPathData> IDM, int Type) =>
        AddLike(IDM, GetMaxKey(IDM.Keys, Type == 0 ? RoadDetailMaxID : PropDetailMaxID));

    // These begin with an empty row.
    public static void AddJson(OrderedDictionary<string, RobotAIData> IDM) => AddLike(IDM, GetMaxKey(IDM.Keys), new() { Action = "" });
    public static void AddJson(OrderedDictionary<string, LoadTipData> IDM) => AddLike(IDM, GetMaxKey(IDM.Keys), new() { Tip = "" });

    /// <summary>
    /// With 10002 as the last id, copies row "10002" to "10003". The new row lands at the end of
    /// the table, and sorting waits until it is saved.
    /// </summary>
    static void AddLike<T>(OrderedDictionary<string, T> table, int last, T? first = default)
    {
        // GetMaxKey gives 0 for an empty table; a starting row, if there is one, then gets the id
        // "1". Otherwise the id has to be a key exactly as the number is written: "007" counts as
        // 7, and looking up "7" throws.
        var row = last == 0 && first != null ? first : table[$"{last}"];
        var copy = Activator.CreateInstance<T>();
        // Copies public fields only, and not in depth: a list is the same object in both rows
        // until one of them is given a new list.
        foreach (var field in typeof(T).GetFields()) field.SetValue(copy, field.GetValue(row));
        // Throws when the id is taken, as when "19999" is the last stretch of road and "20000"
        // exists. Adding comes last, so a failure before it leaves no half-filled row.
        table.Add($"{last + 1}", copy);
    }

    /// <summary>
    /// The caller chooses the id, which must be new. Row "30001" lends its description and has to
    /// exist.
    /// </summary>
    public static void AddJsonDes(OrderedDictionary<string, UnitPathData> IDM, int NewID) =>
        IDM.Add($"{NewID}", new() { Type = "", Path = "", Use = "", Amo = "", Des = IDM["30001"].Des });

    /// <summary>
    /// Here too the caller picks the id, and one that is in use throws.
    /// </summary>
    public static void AddJson_NewID(OrderedDictionary<string, WayPointIDData> IDM, int CurID) => IDM.Add($"{CurID}", NewPath());
    /// <summary>
    /// A group starts with one path; AddJson_ChildID appends more and needs the group to be there.
    /// </summary>
    public static void AddJson_NewID(OrderedDictionary<string, WayPointIDGroupData> IDM, int CurID) => IDM.Add($"{CurID}", new() { Data = [NewPath()] });

    /// <summary>One more path for a group.</summary>
    public static void AddJson_ChildID(OrderedDictionary<string, WayPointIDGroupData> IDM, int CurID) => IDM[$"{CurID}"].Data.Add(NewPath());

    /// <summary>
    /// Makes a new object on each call, so that no two rows share a path.
    /// </summary>
    static WayPointIDData NewPath() => new() { Grammar = "0*0*0" };
}
