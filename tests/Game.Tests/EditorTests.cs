namespace FiveLanes.Game.Tests;

/// <summary>What the level editor's tools do to its tables, in a folder of their own.</summary>
public sealed class EditorTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    World world = null!;

    public EditorTests() => Begin();

    /// <summary>A new run: resources are looked for when it begins.</summary>
    void Begin() => world = World.New(new AssetStore(Directory.CreateDirectory(Path.Join(folder, "Resources")).FullName));

    public void Dispose() => Directory.Delete(folder, recursive: true);

    string Read(string file) => File.ReadAllText(Path.Join(folder, file));
    void Write(string file, string text) => SafeFile.Write(Path.Join(folder, file), text);

    static OrderedDictionary<string, T> Table<T>(params IEnumerable<(string Id, T Row)> rows) => new(rows.Select(row => KeyValuePair.Create(row.Id, row.Row)));

    static UnitInfoDetail Unit(params IEnumerable<string> parts) => new() { Des = "", Data = [.. parts.Select(part => new UnitInfoData { CID = part, DMatrix = Pose.Origin })] };
    static UnitPathData Model(string path = "", string cost = "") => new() { Type = "0", Path = path, Use = "0", Amo = "0", Consumption = cost };
    static RoadIDData Road(string units) => new() { Style = "", Task = "", TaskCount = "", Mode = "0", Des = units, Group = "0", DList = units };

    // Tables

    [Fact]
    public void Tables_that_ship_are_written_as_they_were_read()
    {
        var shipped = World.New().Assets.Folder;
        var (levels, roads, paths, tasks, groups) = (GameEditorData.LoadJson_LevelID(), GameEditorData.LoadJson_RoadID("Data/Json/RoadID"),
            GameEditorData.LoadJson_UnitPath(), GameEditorData.LoadJson_TaskID(), GameEditorData.LoadJson_WayPointIDGroup());
        var units = GameEditorData.LoadJson_UnitRoad("Data/Json/UnitRoad");
        Begin();

        GameEditorData.SaveJson(levels);
        GameEditorData.SaveJson(roads, GameEditorData.RoadID_Path);
        GameEditorData.SaveJson(paths);
        GameEditorData.SaveJson(tasks);
        GameEditorData.SaveJson(groups);
        foreach (var name in (string[])["LevelID", "RoadID", "UnitPath", "TaskID", "WayPointGroupID"])
            Assert.Equal(File.ReadAllText($"{shipped}/Data/Json/{name}.txt").Replace("\n", ""), Read($"Resources/Data/Json/{name}.txt"));

        // Angles may be written in another way.
        GameEditorData.SaveJson(units, GameEditorData.UnitRoad_Path);
        Begin();
        var (before, after) = (units.Values.SelectMany(unit => unit.Data), GameEditorData.LoadJson_UnitRoad("Data/Json/UnitRoad").Values.SelectMany(unit => unit.Data));
        foreach (var (one, other) in before.Zip(after))
        {
            Assert.Equal((one.CID, one.BaseData, one.DMatrix.Position), (other.CID, other.BaseData, other.DMatrix.Position));
            Assert.InRange(Turn.Angle(one.DMatrix.Rotation, other.DMatrix.Rotation), 0, 0.01f);
        }
    }

    [Fact]
    public void Ids_are_sorted_as_texts_but_for_tips()
    {
        GameEditorData.SaveJson(Table(("9", Road("9")), ("10", Road("10")), ("100", Road("100"))), GameEditorData.RoadID_Path);
        Begin();
        Assert.Equal(["10", "100", "9"], GameEditorData.LoadJson_RoadID("Data/Json/RoadID").Keys);
        GameEditorData.SaveJson(Table(("2", new LoadTipData { Tip = "a+<二" }), ("10", new() { Tip = "b" }), ("1", new() { Tip = "c" })));
        Assert.Equal("""{"ManagerList":[{"ID":"1","Data":{"Tip":"c"}},{"ID":"2","Data":{"Tip":"a+<\u4e8c"}},{"ID":"10","Data":{"Tip":"b"}}]}""", Read("Resources/Data/Json/LoadTip.txt"));
        GameEditorData.SaveJson(Table(("1", new WayPointIDData { Grammar = "0*0*1", GrammarAction = "3" })));
        Assert.Contains("\"GrammarAction\":null", Read("Resources/Data/Json/WayPointID.txt"));
        GameEditorData.SaveJson(Table(("a", new TextClass { ListData = [new() { ID = "x", IntID = 3 }] })));
        Assert.Equal("""{"ManagetList":[{"name":"a","ListData":[{"ID":"x","IntID":3}]}]}""", Read("Resources/Data/Json/TextClass.txt"));
    }

    [Fact]
    public void A_new_row_is_like_the_last_of_its_kind()
    {
        var units = Table(("10001", Unit("30001")), ("20001", Unit("40006")));
        GameEditorData.AddJson(units, Type: 0);
        GameEditorData.AddJson(units, Type: 1);
        Assert.Same(units["10001"].Data, units["10002"].Data);
        Assert.Same(units["20001"].Data, units["20002"].Data);

        var levels = Table(("7", new LevelIDData { Des = "x", Grammar = "1" }));
        GameEditorData.AddJson(levels);
        levels["7"].Des = "y";
        Assert.Equal("x", levels["8"].Des);
        Assert.Throws<KeyNotFoundException>(() => GameEditorData.AddJson(Table<LevelIDData>()));

        var robots = Table<RobotAIData>();
        GameEditorData.AddJson(robots);
        Assert.Equal("", robots["1"].Action);
    }

    [Fact]
    public void A_unit_built_by_hand_becomes_rows()
    {
        Assert.Equal("0*0*12.5^0*90*0^1*1*1", GameEditorData.GetCompress(new(0, 0, 12.5f), new(0, 90, 0), Vector3.One));

        var parent = new SceneObject("UnitRoadParent");
        var (road, props) = (new SceneObject("RoadItem", parent), new SceneObject("PropItem", parent) { Position = new(0, 0, 5) });
        Thing("30001_road", road);
        Thing("40050 coin", props, data: "7");
        Thing("Decor", props);
        Thing("40051", new("Group_2", props) { LocalPosition = Vector3.UnitX });

        var units = Table(("10001", Unit()));
        GameEditorData.SaveJson_Node("10001", units);
        Assert.Equal([("30001", "0", 1), ("40050", "7", 1)], units["10001"].Data.Select(part => (part.CID, part.BaseData, part.DMatrix.Position.Z)));
        var group = Assert.Single(units["10001"].DataGroup);
        Assert.Equal(("Group_2", 1, "40051"), (group.GroupName, group.GroupMatrix.Position.X, Assert.Single(group.Data).CID));

        GameEditorData.SaveJson_Node_UnSafe("10001", units);
        Assert.Equal([1, 6], units["10001"].Data.Select(part => part.DMatrix.Position.Z));
        Assert.Single(units["10001"].DataGroup);

        static void Thing(string name, SceneObject under, string data = "0") =>
            new SceneObject(name, under) { LocalPosition = Vector3.UnitZ }.Add<PropBase>().BaseData = data;
    }

    // Reports

    [Fact]
    public void Reports_count_what_is_used_and_list_what_is_odd()
    {
        var units = Table(("10001", Unit("30001", "40006", "40006")), ("10002", Unit()));
        var paths = Table(("30001", Model(cost: "5")), ("40006", Model(cost: "2")), ("40007", Model()));
        Assert.Equal("Success.", GameExtendData.DataUsage(Table(("1", Road("10001|10001|9"))), units, paths));
        Assert.Equal("\n\n[UnitRoadData Statistics ]\n\n10001:2     10002:0     \n\n[UnitRoadData Do Not Normal Use Statistics ]\n\n10002:0     "
            + "\n\n[UnitPathData Statistics ]\n\n30001:1     40006:2     40007:0     \n\n[UnitPathData Do Not Normal Use Statistics ]\n\n40007:0     ", Read("Quency.txt"));
        Assert.Equal("Success.", GameExtendData.ConsumptionUsage(units, paths));
        Assert.StartsWith("\n\n[Consumption Statistics ]\n\n10001:9 ", Read("Consump.txt"));

        Directory.CreateDirectory(Path.Join(folder, "Quency.txt.new")); // in the way of the new file
        Assert.Equal("Error.", GameExtendData.DataUsage([], units, paths));
    }

    [Fact]
    public void Model_files_need_names_of_their_own_and_templates_need_files()
    {
        var paths = Table(("1", Model("Prefabs/GameScene/Prop/coin")), ("2", Model("x/coin")));
        Write("Resources/Prefabs/GameScene/Prop/coin.prefab", "");
        Write("Resources/Prefabs/GameScene/Prop/box.prefab", "");
        Assert.Equal("Success.", GameExtendData.ModelUsage(paths));
        Assert.EndsWith("[Usage Do Not Normal Use Statistics]\n\n" + string.Concat(new[] { "coin:2", "box:0" }
            .OrderBy(name => Read("Usage.txt").IndexOf(name)).Select(name => name.PadRight(30))), Read("Usage.txt"));
        paths["3"] = Model("lost");
        Assert.Equal("Error.", GameExtendData.ModelUsage(paths));
        Write("Resources/Prefabs/GameScene/Road/coin.old.prefab", "");
        Assert.Equal("Error.", GameExtendData.ModelUsage(paths));
        Assert.Equal(["Error:Not Contains Value=lost", "UniqueDicCheck Name:coin Time:2"], world.Journal.Lines.Select(line => line.Text));
    }

    [Fact]
    public void Models_are_checked_and_priced()
    {
        Write("Resources/road.prefab", """
            <Object><RoadBase/><Object name="Road"/><Object name="Point"/>
              <Object name="Effect"><Object name="EffectDay"/><Object name="EffectSunSet"/><Object name="EffectNight"/></Object>
              <Object name="SubWay"><Object name="SubWayGround1"/></Object></Object>
            """);
        Write("Resources/bare.prefab", """<Object><RoadBase/><Object name="Road"/></Object>""");
        Write("Resources/prop.prefab", """<Object><PropBase UseStepTime="1" PropStartDis="12.7"/><Object name="Model"><Object name="Collider"/></Object></Object>""");
        Begin();
        var paths = Table(("30001", Model("road")), ("40019", Model("prop")), ("40021", Model("prop")), ("39999", Model("bare")));
        Assert.Equal("Success.", GameExtendData.GetRoadPrefabCheck(paths));
        Assert.Equal("Success.", GameExtendData.GetPropPrefabCheck(paths));
        Assert.Equal("Success.", GameExtendData.ComsumptionCal(paths));
        Assert.Equal(["0", "24", "12", "0"], paths.Values.Select(path => path.Consumption));
        Assert.Contains("\"Consumption\":\"24\"", Read("Resources/Data/Json/UnitPath.txt"));

        (paths["30002"], paths["40022"]) = (Model("bare"), Model("bare"));
        Assert.Equal("Error.", GameExtendData.GetRoadPrefabCheck(paths));
        Assert.Equal("Error.", GameExtendData.GetPropPrefabCheck(paths));
        Assert.Equal(["Error prefab:30002", "Error prefab:40022"], world.Journal.Lines.Select(line => line.Text));
    }

    // Ids

    [Theory]
    [InlineData(null, "Error:Replace File not exists.")]
    [InlineData("", "Error: Not ReplaceData.")]
    [InlineData("1,40001,40009", "Error: Not ReplaceData.")]
    [InlineData("1,40001,40009\n", "Error: Not ReplaceData.")]
    [InlineData("1,40001,40009\n\n2,40002,40008", "Error:ReplaceDataCheck.")]
    [InlineData("1,40001,40009\n2,40009,40008", "Error:ReplaceDataCheck.")]
    [InlineData("1,40001,40009\n2,40002,40003", "Error:ReplaceDataMatch.")]
    [InlineData("1,40001,40009\n2,40002,40008", null)]
    public void Templates_get_new_ids_only_when_the_whole_list_is_sound(string? list, string? fault)
    {
        if (list != null) Write("Replace.txt", "number,old,new\n" + list);
        var units = Table(("10001", Unit("40001", "40002", "40003")));
        var paths = Table(("40001", Model("a")), ("40002", Model("b")), ("40003", Model("c")));
        Assert.Equal(fault == null, GameExtendData.UnitPath_ReplaceID(ref units, ref paths));
        Assert.Equal(fault == null ? "40009 40008 40003" : "40001 40002 40003", string.Join(' ', units["10001"].Data.Select(part => part.CID)));
        Assert.Equal(fault == null ? "c a b" : "a b c", string.Join(' ', paths.Values.Select(path => path.Path)));
        Assert.Equal(fault, world.Journal.Lines.LastOrDefault().Text);
    }

    [Fact]
    public void Of_two_tables_of_roads_the_left_one_counts_first()
    {
        GameEditorData.SaveJson(Table(("1", Road("left")), ("2", Road("left"))), "/Resources/Data/Json/RoadIDLeft.txt");
        Assert.False(GameExtendData.MergeData());
        Assert.False(File.Exists(Path.Join(folder, "Resources/Data/Json/RoadIDMerge.txt")));
        GameEditorData.SaveJson(Table(("2", Road("right")), ("3", Road("right"))), "/Resources/Data/Json/RoadIDRight.txt");
        Begin();
        Assert.True(GameExtendData.MergeData());
        Begin();
        Assert.Equal(["left", "left", "right"], GameEditorData.LoadJson_RoadID("Data/Json/RoadIDMerge").Values.Select(road => road.Des));
    }

    [Fact]
    public void The_editor_can_ask_where_a_template_is_used()
    {
        var units = Table(("1", Unit("a", "b")), ("2", Unit("a", "c")), ("3", Unit("c")));
        var paths = Table(("a", Model()), ("b", Model()), ("c", Model()), ("d", Model()));
        Assert.Equal("1 IDS:2", GameExtendData.GetAnalysisData(units, paths, "a"));
        Assert.Equal("AnalysisList=1 2 ", world.Journal.Lines.Last().Text);
        Assert.Equal(" IDS:0", GameExtendData.GetAnalysisData(units, paths, "d"));
        Assert.Equal("Error.", GameExtendData.GetAnalysisData(units, paths, "e"));
        Assert.Equal("Error.", GameExtendData.GetAnalysisData(units, paths, ""));

        Assert.Equal("Success.", GameExtendData.MatchingData(units, paths, "a", "b|c"));
        Assert.Equal("Error.", GameExtendData.MatchingData(units, paths, "a", "b"));
        Assert.Equal("ID=2 Not Match", world.Journal.Lines.Last().Text);
        Assert.Equal("Error.", GameExtendData.MatchingData(units, paths, "a", "b|"));
        Assert.Equal("UnitPath don't Had ID=", world.Journal.Lines.Last().Text);
        Assert.Equal("Error.", GameExtendData.MatchingData(units, paths, "a", ""));
        Assert.Equal("UnitPath don't Had ID=30007", world.Journal.Lines.Last().Text);
    }
}
