namespace FiveLanes.Game;

// What the runner game's scenes are made of: paths of templates by number or name.

public sealed record RoadCfgUnit(int pId, string pChangeSkin, string pName, string pResPath);
public sealed record ItemCfgUnit(int pId, string pType, string pName, string pResPath);
public sealed record MaterialCfgUnit(int pId, string pResPath);
public sealed record SceneryCfgUnit(int pId, string pName, string pResPath);
public sealed record EnvironmentBackgroundCfgUnit(string pName, string pResPath, bool pUseFog, Color pfogColor);

/// <summary>Reads one CSV table, whose rows are numbered from 1 without gaps.</summary>
public abstract class SceneCfgReader<T>(string path, Func<int, Func<string, string>, T> read) : CfgCollector where T : class
{
    protected readonly List<T> mCfgList = [];

    public T? GetData(int id) => mCfgList.ElementAtOrDefault(id - 1);

    protected override void InternalLoadCfg()
    {
        var table = new IData();
        table.InitData(path);
        mCfgList.Clear();
        for (var row = 1; row <= table.DataRow; row++) mCfgList.Add(read(row, column => table.GetProperty(column, row)));
    }

    protected override void InternalClearCfg() => mCfgList.Clear();
}

public sealed class RoadCfgReader() : SceneCfgReader<RoadCfgUnit>("Data/Config/Level/ObjectConfig/RoadConfig.csv",
    (id, cell) => new(id, cell("changeSkin"), cell("name"), cell("path")));

public sealed class ItemCfgReader() : SceneCfgReader<ItemCfgUnit>("Data/Config/Level/ObjectConfig/ItemConfig.csv",
    (id, cell) => new(id, cell("type"), cell("name"), cell("path")));

public sealed class MaterialCfgReader() : SceneCfgReader<MaterialCfgUnit>("Data/Config/Level/ObjectConfig/MaterialConfig.csv",
    (id, cell) => new(id, cell("path")));

public sealed class SceneryCfgReader() : SceneCfgReader<SceneryCfgUnit>("Data/Config/Level/ObjectConfig/SceneryConfig.csv",
    (id, cell) => new(id, cell("name"), cell("path")));

public sealed class EnvironmentBackgroundCfgReader() : SceneCfgReader<EnvironmentBackgroundCfgUnit>(
    "Data/Config/Level/EnvironmentBackgroundConfig/EnvironmentBackgroundConfig.csv",
    (_, cell) => new(cell("name"), cell("path"), cell("usefog").Trim() == "1", ColorOf(cell("fogcolor"))))
{
    public EnvironmentBackgroundCfgUnit? GetData(string name) => name == "" ? null : mCfgList.Find(unit => unit.pName == name);

    /// <summary>red*green*blue, each 0 to 255.</summary>
    static Color ColorOf(string cell) =>
        cell.Split('*').Select(part => float.TryParse(part, out var value) ? value / 255 : 0).ToArray()
            is [var red, var green, var blue, ..] ? new(red, green, blue) : Color.Black;
}
