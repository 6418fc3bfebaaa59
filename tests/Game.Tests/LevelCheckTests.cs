namespace FiveLanes.Game.Tests;

public sealed class LevelCheckTests
{
    readonly World world = World.New();

    // A small sound set: a road of one unit, one with a task, and the roads that fill its waiting time.
    readonly OrderedDictionary<string, LevelIDData> levels = new() { ["10"] = new() { Des = "", Grammar = "1|2*1" } };
    readonly OrderedDictionary<string, RoadIDData> roads = new() { ["1"] = Road("10001"), ["2"] = Road("10002", "1", "1") };
    readonly OrderedDictionary<string, UnitInfoDetail> units = new()
    {
        ["10001"] = Unit("30001", "30001", "30001", "40006"), ["10002"] = Unit("30002", "40134:5"), ["20001"] = Unit("40006"),
    };
    readonly OrderedDictionary<string, UnitPathData> paths = new(new[] { "30001", "30002", "40006", "40034", "40134" }
        .Select(id => KeyValuePair.Create(id, new UnitPathData { Type = "", Path = "", Use = "", Amo = "" })));
    readonly OrderedDictionary<string, TaskIDData> tasks = new() { ["5"] = Task("0", "3") };

    static RoadIDData Road(string units, string mode = "0", string chain = "") =>
        new() { Style = "", Task = "", TaskCount = "", Mode = mode, Des = "", Group = "0", Chain = chain, DList = units };

    static UnitInfoDetail Unit(params string[] parts) => new()
    {
        Des = "",
        Data = [.. parts.Select(part => new UnitInfoData { CID = part.Split(':')[0], DMatrix = Pose.Origin, BaseData = part.Split(':')[^1] })],
    };

    static TaskIDData Task(string compound, string count, string styles = "1|2", string counts = "1|2") => new()
    {
        TaskStyle = "1", TaskCount = count, UseCompound = compound, CompoundStyle = styles, CompoundCount = counts, UseMany = "0", ManyStyle = "", ManyCount = "",
    };

    string Check() => GameExtendData.GetCheckData(levels, roads, units, paths, tasks);

    [Fact]
    public void The_tables_that_ship_are_sound()
    {
        var tables = CfgCollectorManager.Instance;
        tables.Init();
        Assert.True(tables.pLevelEditor.Count > 20);
        Assert.Equal("Success.", GameExtendData.GetCheckData(tables.pLevelEditor, tables.pRoadIDEditor, tables.pUnitRoadEditor, tables.pUnitPathEditor, tables.pTaskIDEditor));
        Assert.Equal("Success.", GameExtendData.GetRoadPrefabCheck(tables.pUnitPathEditor));
        Assert.Equal("Success.", GameExtendData.GetPropPrefabCheck(tables.pUnitPathEditor));
    }

    [Theory]
    [InlineData(0), InlineData(10), InlineData(11), InlineData(12), InlineData(13), InlineData(14)]
    [InlineData(20), InlineData(21), InlineData(22), InlineData(23), InlineData(24), InlineData(30)]
    public void All_that_lies_on_a_level_has_road_below_and_only_the_endless_race_has_no_finish(int level)
    {
        var track = new SceneObject("track").Add<SceneSectionManager>();
        track.Init(level);
        var things = PoolsManager.Instance.GetPoolByName("Prop").Group.Children.Where(thing => thing.Active).ToList();
        Assert.NotEmpty(things);
        Assert.All(things.FindAll(thing => !thing.Get<ItemBase>()!.Beside), thing => Assert.NotNull(Rays.First(thing.Position + Vector3.UnitY, -Vector3.UnitY, 20, 1 << 23)));
        Assert.Equal(level == 30 ? 0 : 1, things.Count(thing => thing.Get<PropBase>()?.type == PropType.FinishLevel));
        Ensure.NoErrors(world);
    }

    [Fact]
    public void Nothing_is_sound_and_so_is_a_unit_with_one_road_piece_three_times()
    {
        Assert.Equal("Success.", GameExtendData.GetCheckData([], [], [], [], []));
        Assert.Equal("Success.", Check());
        Assert.Empty(world.Journal.Lines);
    }

    public static TheoryData<string, Action<LevelCheckTests>> Faults => new()
    {
        { "Error UnitRoad RoadID:10001", t => t.units["10001"] = Unit("30001", "30002") },
        { "Error UnitRoad RoadID:10001", t => t.units["10001"] = Unit("40006") },
        { "Error UnitRoad PropID:19999", t => t.units["19999"] = Unit("30001") },
        { "Error UnitRoad TriggerID:40034", t => t.units["20001"] = Unit("40034:20001") },
        { "Error UnitRoad TriggerID:40034", t => t.units["10001"] = Unit("30001", "40034:10002") },
        { "Error TaskID ID:5", t => t.tasks["5"] = Task("0", "abc") },
        { "Error TaskID ID:5", t => t.tasks["5"] = Task("1", "3", counts: "1") },
        { "Error UnitRoad TaskID:40134", t => t.units["10002"] = Unit("30002", "40134:6") },
        { "Error UnitRoad:20001", t => t.units["20001"] = Unit("40007") },
        { "Error RoadID:1", t => (t.units["30000"], t.roads["1"]) = (Unit("30001"), Road("30000")) },
        { "Error LevelID:10", t => t.levels["10"].Grammar = "1|3" },
        { "Error ChainCheck RoadID:2", t => t.roads["2"] = Road("10002", "1", "1*1|") },
        { "Error ChainCheck RoadID:1", t => t.roads["1"] = Road("10001", "0", "2") },
        { "Error ChainCheck RoadID:2", t => t.roads["2"] = Road("10002", "1", "|1") },
        { "Error ChainCheck RoadID:1", t => t.roads["1"] = Road("10001", "2") },
        { "Error TaskCheck RoadID:2", t => t.roads["1"] = Road("10002") },
        { "Error TaskCheck RoadID:2", t => t.roads["2"] = Road("10001", "1", "1") },
        { "Error TaskCheck RoadID:3", t => t.roads["3"] = Road("10002|10002") },
    };

    [Theory, MemberData(nameof(Faults), DisableDiscoveryEnumeration = true)]
    public void The_first_fault_is_named(string warning, Action<LevelCheckTests> damage)
    {
        damage(this);
        Assert.Equal("Error.", Check());
        Assert.Equal((LogLevel.Warning, warning), world.Journal.Lines.Last());
    }
}
