namespace FiveLanes.Game;

// What a scene can say of its road: pieces, things on it, points, roads for missions, baked light. Lists are joined with "|".

public sealed class SEHItemData
{
    public string name = "", pos = "", angle = "", param = "";
}

public sealed class SEHRandPropData
{
    public string name = "", pos = "", angle = "";
}

public sealed class SEHRoadData
{
    public string name = "", pos = "";
    public List<string> lstPos = [];

    public List<string> GetLstPos() => lstPos = [.. pos.Split('|')];
}

public sealed class SEHPointData
{
    public string name = "", pos = "";
    public int type;
    public Vector3 vec3Pos;

    public Vector3 GetPos() => vec3Pos;
    public void SetPos(Vector3 _pos) => vec3Pos = _pos;
}

public sealed class SEHPrefabsItemData
{
    public string id = "", difficulty = "";
    public List<SEHRoadData> lstRoadData = [];
    public List<SEHItemData> lstItemData = [];
    public List<SEHPointData> lstPointData = [];
    public List<SEHRandPropData> lstRandPropData = [];
}

public sealed class SEHPrefabsItemParent
{
    public List<SEHPrefabsItemData> lstPrefabsItemData = [];
}

public sealed class SEHMissionRoadData
{
    public string ID = "", style = "", difficulty = "", roadID = "";
    public List<string> lstRoadID = [];

    public List<string> GetLstRoadID() => lstRoadID = [.. roadID.Split('|')];
}

public sealed class SEHMissionRoadParent
{
    public string missionID = "";
    public List<SEHMissionRoadData> lstMissionRoadData = [];
}

public sealed class SEHMissionRoadMangage
{
    public List<SEHMissionRoadParent> lstMissionRoadParent = [];
}

/// <summary>Where a mesh finds its light in a baked picture.</summary>
public sealed class SEHLightMapData
{
    public string name { get; set; } = "";
    public int lightMapID { get; set; }

    /// <summary>Scale and offset, four numbers.</summary>
    public string lightMapOffset { get; set; } = "";
}

public sealed class SEHLightMapParent
{
    Dictionary<string, SEHLightMapData>? dicLightMapData;

    public string name { get; set; } = "";
    public List<SEHLightMapData> lstLightMapData { get; set; } = [];

    /// <summary>By the name of the mesh; for tools to fill.</summary>
    public Dictionary<string, SEHLightMapData> GetLightMapData() => dicLightMapData ??= [];
}

public sealed class SEHLightMapDataMangage
{
    public List<SEHLightMapParent> lstLightMapParent { get; set; } = [];
}
