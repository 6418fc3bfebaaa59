namespace FiveLanes.Game;

// Rows that only the level editor's tools read.

/// <summary>Things that are placed together again and again.</summary>
public sealed class PropGroupEditorData
{
    public required string Des;
    public required string Style;
    public required string Lock;
    public UnitInfoDataGroup DataGroup = new() { GroupName = "", GroupMatrix = Pose.Origin };
}

/// <summary>Where a racer comes back to the road.</summary>
public sealed class RebornIDData
{
    public string Des = "", Grammar = "";
}

/// <summary>Which scene a road piece takes its baked light from.</summary>
public sealed class LightMapEditorData
{
    public string LightScenePath = "", LightSceneName = "", LightPrefabPath = "", LightPrefabName = "", RoadPrefabPath = "", Lock = "", Des = "", Enum = "";
}

/// <summary>A material's shader before and after a change.</summary>
public sealed class MaterialEditorData
{
    public string MaterialPath = "", MaterialOrgShader = "", MaterialNewShader = "", Lock = "", Des = "";
}

/// <summary>One step of a <see cref="RobotAIData"/>.</summary>
public sealed record RobotAction(string Type, string Parameter);

/// <summary>Ids under a common name.</summary>
public sealed class TextClass
{
    Dictionary<string, TextClassData>? dicMapData;

    public string name { get; set; } = "";
    public List<TextClassData> ListData { get; set; } = [];

    /// <summary>For tools to fill.</summary>
    public Dictionary<string, TextClassData> GetMapData() => dicMapData ??= [];
}

public sealed class TextClassData
{
    public string ID { get; set; } = "";
    public int IntID { get; set; }
}
