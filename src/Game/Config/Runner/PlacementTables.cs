namespace FiveLanes.Game;

// How the runner game's levels are put together. Lists are joined with "|", the parts of an entry with "^", numbers with "*".

/// <summary>The sections of a level.</summary>
public sealed class LevelConfig : IData
{
    public const string CONFIG_PATH = "Data/Config/Level/LevelConfig/LevelConfig.csv";

    public static LevelConfig Instance => World.Current.Single<LevelConfig>();

    public LevelConfig() => InitData(CONFIG_PATH);

    public string GetContent(int Id) => GetProperty("Content", Id);
    public string GetTypeData(int Id) => GetProperty("Type", Id);
    public string GetNote(int id) => GetProperty("Note", id);
    public string GetBackground(int id) => GetProperty("Background", id);
    public List<string> GetSectionIDList(int levelID) => [.. GetContent(levelID).Split('|')];
}

public enum ESECTION_DATA_TYPE { ItemGroup, RoadGroup, SceneryGroup }

/// <summary>A template and where it is placed.</summary>
public sealed class ItemContentStru
{
    public int id;
    public string prefabName = "", otherInfo = "", skinId = "";
    public Vector3 pos, scale;
    public Quaternion rotate;
    public List<OffsetUnit> offsetInfo = [];
    public ESECTION_DATA_TYPE mType;

    /// <summary>Copies another one, and adds its offsets to those that are already here.</summary>
    public void Clone(ItemContentStru ics)
    {
        (id, prefabName, otherInfo, skinId, mType) = (ics.id, ics.prefabName, ics.otherInfo, ics.skinId, ics.mType);
        (pos, rotate, scale) = (ics.pos, ics.rotate, ics.scale);
        offsetInfo.AddRange(ics.offsetInfo);
    }
}

/// <summary>Moves one thing of a group.</summary>
public sealed class OffsetUnit
{
    public int index;
    public Vector3 offset;
}

/// <summary>Lists of placed things by group.</summary>
public abstract class PlacementTable : IData
{
    readonly Dictionary<int, List<ItemContentStru>> mDictContent = [];
    readonly string path;

    protected PlacementTable(string path)
    {
        this.path = path;
        InitData(path);
    }

    public string GetContent(int Id) => GetProperty("Content", Id);
    public List<ItemContentStru>? GetContentList(int Id) => mDictContent.GetValueOrDefault(Id);

    protected override void OnInitData()
    {
        foreach (var id in pIDList)
        {
            var content = GetContent(id);
            if (content == "") Logger.Error($"string null ID-{id}");
            else mDictContent.TryAdd(id, [.. content.Split('|').Select(entry => Read(id, entry)).OfType<ItemContentStru>()]);
        }
    }

    /// <summary>Null, and a report, for a broken entry.</summary>
    ItemContentStru? Read(int id, string entry)
    {
        try
        {
            var fields = entry.Split('^');
            var turn = Numbers(fields[2]);
            var item = new ItemContentStru { pos = Vector(fields[1]), rotate = new(turn[0], turn[1], turn[2], turn[3]) };
            Fill(item, fields);
            return item;
        }
        catch (Exception error) when (error is FormatException or IndexOutOfRangeException or ArgumentException)
        {
            Logger.Error($"{path} row {id}: Content can't have \"{entry}\"");
            return null;
        }
    }

    /// <summary>Reads all fields but place and turn.</summary>
    protected virtual void Fill(ItemContentStru item, string[] fields)
    {
        item.prefabName = fields[0];
        item.id = int.Parse(fields[0]);
    }

    protected static Vector3 ScaleOf(string[] fields) => fields.Length > 3 ? Vector(fields[3]) : Vector3.One;
    protected static Vector3 Vector(string text) => new(Numbers(text));

    static float[] Numbers(string text) => [.. text.Split('*').Select(float.Parse)];
}

public sealed class ItemGroupData() : PlacementTable(CONFIG_PATH)
{
    public const string CONFIG_PATH = "Data/Config/Level/ItemGroupConfig/ItemGroupConfig.csv";

    public static ItemGroupData Instance => World.Current.Single<ItemGroupData>();

    protected override void Fill(ItemContentStru item, string[] fields)
    {
        base.Fill(item, fields);
        item.scale = ScaleOf(fields);
        if (fields.Length > 4) item.otherInfo = fields[4];
    }
}

/// <summary>Road pieces have no scale of their own.</summary>
public sealed class RoadGroupData() : PlacementTable(CONFIG_PATH)
{
    public const string CONFIG_PATH = "Data/Config/Level/RoadGroupConfig/RoadGroupConfig.csv";

    public static RoadGroupData Instance => World.Current.Single<RoadGroupData>();
}

public sealed class SceneryGroupData() : PlacementTable(CONFIG_PATH)
{
    public const string CONFIG_PATH = "Data/Config/Level/SceneryGroupConfig/SceneryGroupConfig.csv";

    public static SceneryGroupData Instance => World.Current.Single<SceneryGroupData>();

    protected override void Fill(ItemContentStru item, string[] fields)
    {
        base.Fill(item, fields);
        item.scale = ScaleOf(fields);
    }
}

/// <summary>Groups of a section: "RoadGroup:3005", place, turn, offsets as [index*x*y*z]/[…], skin.</summary>
public sealed class XCMSectionData() : PlacementTable(CONFIG_PATH)
{
    public const string CONFIG_PATH = "Data/Config/Level/SectionConfig/SectionConfig.csv";

    public static XCMSectionData Instance => World.Current.Single<XCMSectionData>();

    protected override void Fill(ItemContentStru item, string[] fields)
    {
        var kind = fields[0].Split(':');
        item.prefabName = kind[1];
        item.mType = kind[0] switch
        {
            "RoadGroup" => ESECTION_DATA_TYPE.RoadGroup,
            "SceneryGruopGO" => ESECTION_DATA_TYPE.SceneryGroup,
            _ => ESECTION_DATA_TYPE.ItemGroup,
        };
        if (fields.Length > 3)
            foreach (var offset in fields[3].Replace("[", "").Replace("]", "").Split('/').Where(offset => offset.Contains('*')))
                item.offsetInfo.Add(new() { index = int.Parse(offset[..offset.IndexOf('*')]), offset = Vector(offset[(offset.IndexOf('*') + 1)..]) });
        if (fields.Length > 4) item.skinId = fields[4];
    }
}
