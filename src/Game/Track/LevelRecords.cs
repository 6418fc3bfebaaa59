using System.Text.Json.Serialization;

namespace FiveLanes.Game;

// The rows of the level tables under Data/Json. All values are texts there, numbers too; a key that a row may leave out has
// its default here. Lists are joined with "|", alternatives with "*".

/// <summary>A level, or one of its variants.</summary>
public sealed class LevelIDData
{
    [JsonRequired] public string Des = "";

    /// <summary>The road: steps of road ids, some with alternatives.</summary>
    [JsonRequired] public string Grammar = "";

    public string SkyID = "";

    /// <summary>"0": the main tables of roads and units, else the assist ones.</summary>
    public string BelongEditor = "0";

    /// <summary>Not "0": a short level stands whole from the start.</summary>
    public string UseAll = "0";

    public string RoadCount = "0";

    /// <summary>From start to finish.</summary>
    public string RoadLength = "0";

    /// <summary>"0": any of its variants, else one after the other.</summary>
    public string UseOrder = "0";
}

/// <summary>A stretch of road: some units in a row.</summary>
public sealed class RoadIDData
{
    [JsonRequired] public string Style = "";
    [JsonRequired] public string Task = "";
    [JsonRequired] public string TaskCount = "";

    /// <summary>"0" plays once; "1" goes on with <see cref="Chain"/> until the task is done.</summary>
    [JsonRequired] public string Mode = "";

    [JsonRequired] public string Des = "";
    [JsonRequired] public string Group = "";
    public string Chain = "";
    [JsonRequired] public string DList = "";

    public List<string> pDList() => [.. DList.Split('|')];
    public List<string> pGroup() => [.. Group.Split('*')];
}

/// <summary>A road piece and what lies on it, relative to the piece's start.</summary>
public sealed class UnitInfoDetail
{
    [JsonRequired] public string Des = "";
    public string Style = "0";
    public string Lock = "0";

    /// <summary>Road pieces first.</summary>
    [JsonRequired] public List<UnitInfoData> Data = [];

    public List<UnitInfoDataGroup> DataGroup = [];
}

/// <summary>One placed road piece or thing.</summary>
public sealed class UnitInfoData
{
    /// <summary>Row of the template table.</summary>
    [JsonRequired] public string CID = "";

    [JsonRequired] public Pose DMatrix;

    /// <summary>A number for the placed thing, see <see cref="BaseBase.BaseData"/>.</summary>
    public string BaseData = "0";
}

/// <summary>Things that are placed relative to a common pose.</summary>
public sealed class UnitInfoDataGroup
{
    [JsonRequired] public string GroupName = "";
    [JsonRequired] public Pose GroupMatrix;
    public List<UnitInfoData> Data = [];
}

/// <summary>Where the template of a placed thing lies.</summary>
public sealed class UnitPathData
{
    [JsonRequired] public string Type = "";
    [JsonRequired] public string Path = "";
    [JsonRequired] public string Use = "";

    /// <summary>1 or more: worth making in advance.</summary>
    [JsonRequired] public string Amo = "";

    public string Consumption = "";
    public string Des = "";
}

/// <summary>A task of the endless race: a single one, one drawn from the compound lists, or many.</summary>
public sealed class TaskIDData
{
    [JsonRequired] public string TaskStyle = "";
    [JsonRequired] public string TaskCount = "";
    [JsonRequired] public string UseCompound = "";
    [JsonRequired] public string CompoundStyle = "";
    [JsonRequired] public string CompoundCount = "";
    [JsonRequired] public string UseMany = "";
    [JsonRequired] public string ManyStyle = "";
    [JsonRequired] public string ManyCount = "";
    public string Des = "";
}

/// <summary>A path for racers.</summary>
public sealed class WayPointIDData
{
    public string Des = "";

    /// <summary>Its points, "x*y*z|x*y*z|…".</summary>
    public string Grammar = "";

    /// <summary>What a rival does at each point.</summary>
    public string GrammarAction = "0";

    public string MarkPath = "0";
    public string MarkDegree = "0";

    /// <summary>The points; a piece without three coordinates is none.</summary>
    [JsonIgnore] public List<Vector3> PosV3List => points ??= [.. Grammar.Split('|').Where(p => p.Count(c => c == '*') == 2).Select(Pose.Point)];

    /// <summary>One for each piece of the grammar: all 0 when the actions aren't as many.</summary>
    [JsonIgnore] public List<int> PosActionList => actions ??= ReadActions();

    List<Vector3>? points;
    List<int>? actions;

    List<int> ReadActions()
    {
        var count = Grammar.Split('|').Length;
        var given = GrammarAction.Split('|');
        return given.Length == count && GrammarAction != "" ? [.. given.Select(int.Parse)] : [.. new int[count]];
    }
}

/// <summary>The paths of one gate, one for each lane.</summary>
public sealed class WayPointIDGroupData
{
    public string GroupDes = "";
    public List<WayPointIDData> Data = [];
}
