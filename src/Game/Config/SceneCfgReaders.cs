using System.Globalization;

namespace FiveLanes.Game;

// What the runner game's scenes are made of: paths of templates by number or name.

public sealed record RoadCfgUnit(int pId, string pChangeSkin, string pName, string pResPath);
public sealed record ItemCfgUnit(int pId, string pType, string pName, string pResPath);
public sealed record MaterialCfgUnit(int pId, string pResPath);
public sealed record SceneryCfgUnit(int pId, string pName, string pResPath);
public sealed record EnvironmentBackgroundCfgUnit(string pName, string pResPath, bool pUseFog, Color pfogColor);

/// <summary>Reads one CSV table, whose rows are numbered from 1 without gaps.</summary>
public abstract class SceneCfgReader<T>(string path) : CfgCollector where T : class
{
    protected readonly List<T> mCfgList = [];

    protected override void InternalLoadCfg()
    {
        var table = new IData();
        table.InitData(path);
        for (var row = 1; row <= table.DataRow; row++)
            if (Read(row, name => table.GetProperty(name, row)) is { } unit) mCfgList.Add(unit);
    }

    protected override void InternalClearCfg() => mCfgList.Clear();

    protected abstract T? Read(int id, Func<string, string> cell);
}

public sealed class RoadCfgReader() : SceneCfgReader<RoadCfgUnit>("Data/Config/Level/ObjectConfig/RoadConfig.csv")
{
    protected override RoadCfgUnit Read(int id, Func<string, string> cell) => new(id, cell("changeSkin"), cell("name"), cell("path"));
    public RoadCfgUnit? GetData(int id) => mCfgList.Find(unit => unit.pId == id);
}

public sealed class ItemCfgReader() : SceneCfgReader<ItemCfgUnit>("Data/Config/Level/ObjectConfig/ItemConfig.csv")
{
    protected override ItemCfgUnit Read(int id, Func<string, string> cell) => new(id, cell("type"), cell("name"), cell("path"));
    public ItemCfgUnit? GetData(int id) => mCfgList.Find(unit => unit.pId == id);
}

public sealed class MaterialCfgReader() : SceneCfgReader<MaterialCfgUnit>("Data/Config/Level/ObjectConfig/MaterialConfig.csv")
{
    protected override MaterialCfgUnit Read(int id, Func<string, string> cell) => new(id, cell("path"));
    public MaterialCfgUnit? GetData(int id) => mCfgList.Find(unit => unit.pId == id);
}

public sealed class SceneryCfgReader() : SceneCfgReader<SceneryCfgUnit>("Data/Config/Level/ObjectConfig/SceneryConfig.csv")
{
    protected override SceneryCfgUnit Read(int id, Func<string, string> cell) => new(id, cell("name"), cell("path"));
    public SceneryCfgUnit? GetData(int id) => mCfgList.Find(unit => unit.pId == id);
}

public sealed class EnvironmentBackgroundCfgReader()
    : SceneCfgReader<EnvironmentBackgroundCfgUnit>("Data/Config/Level/EnvironmentBackgroundConfig/EnvironmentBackgroundConfig.csv")
{
    /// <summary>Rows without a name are left out. The fog's colour is red*green*blue, 0 to 255.</summary>
    protected override EnvironmentBackgroundCfgUnit? Read(int id, Func<string, string> cell)
    {
        if (cell("name") == "") return null;
        var fog = cell("fogcolor").Split('*').Select(part => float.TryParse(part, CultureInfo.InvariantCulture, out var value) ? value / 255 : 0).ToArray();
        return new(cell("name"), cell("path"), cell("usefog").Trim() == "1", fog is [var red, var green, var blue, ..] ? new(red, green, blue) : Color.Black);
    }

    public EnvironmentBackgroundCfgUnit? GetData(string name) => mCfgList.Find(unit => unit.pName == name);
}
