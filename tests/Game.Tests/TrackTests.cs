namespace FiveLanes.Game.Tests;

/// <summary>Small roads of pieces "a", "b", … , each 100 long, on tables of their own.</summary>
public sealed class TrackTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public TrackTests()
    {
        foreach (var (name, end) in new[] { ("a", ""), ("b", ""), ("c", ""), ("bend", " turn=\"0 90 0\"") })
            Write($"{name}.prefab", $"""
                <Object name="{name}">
                  <RoadBase/>
                  <Object name="Ground" layer="13"><Volume size="30 2 100" at="0 -1 50"/><Object layer="23"><Volume size="30 0.2 100" at="0 0 50" trigger="1"/></Object></Object>
                  <Object name="Point">
                    <Object name="StartPoint"><RoadPoint/><Volume size="30 8 4" at="0 4 2" trigger="1"/></Object>
                    <Object name="EndPoint" at="0 0 100"{end}/>
                  </Object>
                </Object>
                """);
        Write("coin.prefab", """
            <Object name="coin">
              <PropBase type="Coin"/><AniBase/>
              <Object><Object name="Collider"><Object><PropBaseCollider/><Volume size="2 2 2" trigger="1"/></Object></Object></Object>
            </Object>
            """);
        Table("UnitPath", Path("30001", "a"), Path("30002", "b"), Path("30003", "c"), Path("30004", "bend"), Path("40006", "coin"), Path("39999", "coin"), Path("4", "coin"));
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    void Write(string file, string text)
    {
        var path = System.IO.Path.Combine(folder, file);
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(path)!);
        SafeFile.Write(path, text);
    }

    void Table(string name, params IEnumerable<string> rows) => Write($"Data/Json/{name}.txt", $$"""{"ManagerList":[{{string.Join(',', rows)}}]}""");

    static string Path(string id, string file) => $$$"""{"ID":"{{{id}}}","Data":{"Type":"","Path":"{{{file}}}","Use":"","Amo":"0"}}""";
    static string Road(string id, string units) => $$$"""{"ID":"{{{id}}}","Data":{"Style":"","Task":"","TaskCount":"","Mode":"0","Des":"","Group":"0","DList":"{{{units}}}"}}""";

    static string Unit(string id, params string[] parts) =>
        $$$"""{"ID":"{{{id}}}","Detail":{"Des":"","Data":[{{{string.Join(',', parts.Select(part => $$"""{"CID":"{{part.Split('@')[0]}}","DMatrix":"{{part.Split('@')[1]}}^0*0*0^1*1*1"}"""))}}}]}}""";

    static string Level(string id, string grammar, int useAll) => $$$"""{"ID":"{{{id}}}","Data":{"Des":"","Grammar":"{{{grammar}}}","UseAll":"{{{useAll}}}","RoadLength":"300"}}""";

    /// <summary>Begins a level of these stretches of road.</summary>
    SceneSectionManager Begin(int useAll = 0, params string[] roads)
    {
        Table("RoadID", roads.Select((units, i) => Road($"{i}", units)));
        var grammar = string.Join('|', roads.Select((_, i) => i));
        Table("LevelID", Level("7", grammar, useAll), Level("10701", grammar, useAll));
        World.New(new AssetStore(folder));
        CfgCollectorManager.Instance.Init();
        var manager = new SceneObject("track").Add<SceneSectionManager>();
        manager.Init(7);
        return manager;
    }

    /// <summary>What of the pool is in use.</summary>
    List<SceneObject> Placed(string pool) => [.. PoolsManager.Instance.GetPoolByName(pool).Group.Children.Where(thing => thing.Active)];

    string Names() => string.Concat(Placed("Road").OrderBy(piece => piece.Position.Z).Select(piece => piece.Name));

    [Fact]
    public void The_first_stretch_comes_once_and_the_others_round_and_round()
    {
        Table("UnitRoad", Unit("1", "30001@0*0*0"), Unit("2", "30002@0*0*0"), Unit("3", "30003@0*0*0"));
        var track = Begin(0, "1", "2", "3");
        Assert.Equal("abc", Names());
        track.CreateLogic_ScenePoint();
        track.CreateLogic_ScenePoint();
        Assert.Equal("bcbc", Names());
        Assert.Equal([90, 190, 290, 390], Placed("Road").Select(piece => piece.Position.Z).Order());
    }
}
