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

    [Fact]
    public void After_a_bend_road_and_things_head_the_other_way_without_a_gap()
    {
        Table("UnitRoad", Unit("1", "30004@0*0*0"), Unit("2", "30002@0*0*0", "40006@5*1*20"));
        Begin(0, "1|2|2");
        Assert.Equal([new(0, 0, -10), new(0, 0, 90), new(100, 0, 90)], Placed("Road").Select(Place));
        Assert.Equal([new(20, 1, 85), new(120, 1, 85)], Placed("Prop").Select(Place));
        Assert.All(Placed("Prop"), coin => Assert.Equal(1, coin.Forward.X, 4));

        static Vector3 Place(SceneObject thing) => new(MathF.Round(thing.Position.X, 2), MathF.Round(thing.Position.Y, 2), MathF.Round(thing.Position.Z, 2));
    }

    [Theory]
    [InlineData(39, 39, false)]
    [InlineData(40, 3, true)]
    public void Only_a_short_level_stands_whole(int units, int placed, bool asksForMore)
    {
        Table("UnitRoad", Unit("1", "30001@0*0*0"));
        Begin(1, string.Join('|', Enumerable.Repeat("1", units)));
        Assert.Equal(placed, Placed("Road").Count);
        Assert.All(Placed("Road"), piece => Assert.Equal(asksForMore, piece.Find("Point/StartPoint")!.Get<Volume>()!.Enabled));
    }

    [Fact]
    public void Ids_compare_as_texts_and_39999_is_neither_road_nor_thing()
    {
        Table("UnitRoad", Unit("1", "30002@0*0*0", "40050@0*0*0", "39999@0*0*0", "4@0*0*0"), Unit("2", "30001@0*0*0"));
        Table("UnitPath", Path("30001", "a"), Path("30002", "b"), Path("40050", "coin"), Path("39999", "coin"), Path("4", "coin"));
        Begin(0, "1", "2");
        Assert.Equal("baa", Names());
        Assert.Equal(2, Placed("Prop").Count);
    }

    [Fact]
    public void What_cannot_be_read_or_placed_is_reported_and_left_out()
    {
        Table("UnitRoad", "5", """{"ID":"3","Detail":{"Des":"","Data":7}}""", Unit("1", "30001@0*0*0", "40099@0*0*0", "40006@0*0*0"), Unit("2", "30002@0*0*0"));
        Begin(0, "1", "2");
        Assert.Equal(("abb", "coin"), (Names(), Assert.Single(Placed("Prop")).Name[..4]));
        var said = string.Join('\n', World.Current.Journal.Lines.Where(line => line.Level == LogLevel.Error).Select(line => line.Text));
        Assert.Contains("UnitRoad 3", said);
        Assert.Contains("no template for 40099", said);
    }

    [Fact]
    public void What_stands_beside_the_road_goes_when_the_player_is_far_ahead()
    {
        Write("giant.prefab", """<Object name="giant"><PropBase Beside="1"/><AniBase/><Object/></Object>""");
        Table("UnitPath", Path("30001", "a"), Path("40001", "giant"));
        Table("UnitRoad", Unit("1", "30001@0*0*0", "40001@25*0*50"));
        Begin(0, "1");
        var giants = Placed("Prop").Count;
        foreach (var (player, left) in ((float, int)[])[(0, giants), (40, giants), (200, giants), (260, giants - 1)])
        {
            CommonSectionLogic.Instance.SectionLogicUpdate(new(0, 0, player), 0);
            Assert.Equal((player, left), (player, Placed("Prop").Count));
        }
    }

    [Fact]
    public void The_player_asks_for_the_next_piece_once_and_a_rival_keeps_the_one_he_is_on()
    {
        Table("UnitRoad", Unit("1", "30001@0*0*0"), Unit("2", "30002@0*0*0"), Unit("3", "30003@0*0*0"));
        Begin(0, "1", "2", "3");
        var racer = new SceneObject("PropTrigger") { Layer = 25 };
        racer.Add<Volume>().Trigger = true;
        Drive(92);
        Assert.Equal("abc", Names());
        racer.Layer = 12;
        Drive(50);
        Drive(92);
        Drive(50);
        Drive(92);
        Assert.Equal("abcb", Names());

        var rival = new SceneObject("rival") { Position = new(0, 0, 30) }.Add<SEHAIPlayer>();
        rival.Enabled = false; // he only stands there
        SEHCharacterManager.Instance.pLstAIPlayer.Add(rival);
        Drive(192);
        Assert.Equal("abcbc", Names());
        rival.Object.Position = new(0, 0, 230);
        Drive(292);
        Assert.Equal("cbcb", Names());

        void Drive(float z)
        {
            racer.Position = new(0, 1, z);
            World.Current.Run(0.1f);
        }
    }

    [Fact]
    public void A_road_by_distance_grows_ahead_and_goes_behind_and_can_move_back()
    {
        Table("UnitRoad", Unit("1", "30001@0*0*0"), Unit("2", "30002@0*0*0", "30003@0*0*0", "40006@0*1*0"));
        var track = Begin(0, "1", "2");
        foreach (var thing in Placed("Prop")) track.PropRecycle(thing);
        track.UseMode = 0;
        // Where the player is, which pieces stand, and how many things: those of a unit come once, before its first piece.
        foreach (var (player, pieces, things) in ((float, string, int)[])[(0, "abcb", 1), (119.9f, "abcb", 1), (120.1f, "bcbc", 1), (221, "cbcb", 2), (341, "bcbc", 1)])
        {
            for (var frame = 0; frame < 2; frame++) CommonSectionLogic.Instance.SectionLogicUpdate(new(0, 0, player), 0);
            Assert.Equal((player, pieces, things), (player, Names(), Placed("Prop").Count));
        }

        var before = Places();
        track.ChangeRoadPropData(300);
        CommonSectionLogic.Instance.SectionLogicUpdate(new(0, 0, 341), 0);
        Assert.Equal(before.Select(z => z - 300), Places());
        CommonSectionLogic.Instance.SectionLogicUpdate(new(0, 0, 141), 0);
        CommonSectionLogic.Instance.SectionLogicUpdate(new(0, 0, 141), 0);
        Assert.All(Places().Zip(Places().Skip(1)), pair => Assert.Equal(100, pair.Second - pair.First));

        List<float> Places() => [.. Placed("Road").Select(piece => piece.Position.Z).Order()];
    }

    [Fact]
    public void A_race_can_change_to_another_road_and_back()
    {
        Table("UnitRoad", Unit("1", "30001@0*0*0"), Unit("2", "30002@0*0*0"), Unit("3", "30003@0*0*0"));
        var track = Begin(0, "1", "2", "3");
        var data = SectionData.Instance;
        CfgCollectorManager.Instance.pLevelEditor["9"] = new() { Des = "", Grammar = "0|0" };
        data.ChangeToSkySection(7, 9);
        track.CreateLogic_ScenePoint();
        track.CreateLogic_ScenePoint();
        Assert.Equal("bcaa", Names());
        data.RecoverLevelScene();
        track.CreateLogic_ScenePoint();
        Assert.Equal("caac", Names());
        Assert.Equal((3, 2, "1"), (data.RoadIDSceneAllCount(), data.GetLevelSceneCount(), data.GetRoadIDKey(1)));
        Assert.Same(data.GetUnitInfoDetail_Key("2"), data.GetUnitInfoDetail(1, 0));
        data.ChangeLevelScene(["0"]); // shorter than what was driven
        track.CreateLogic_ScenePoint();
        track.CreateLogic_ScenePoint();
        Assert.Equal("acaa", Names());
    }

    [Fact]
    public void Tables_of_the_editor_fill_up_what_a_row_leaves_out()
    {
        Table("UnitPathDes", """{"ID":"30001","Data":{"Type":null,"Path":null,"Des":"straight"}}""");
        Table("PropGroup", """{"ID":"1","Detail":{"Des":"","Style":"","Lock":""}}""", """{"ID":"2","Detail":{"Des":"","Style":"","Lock":"","DataGroup":{"GroupName":"Group_2","GroupMatrix":"1*2*3^0*0*0^1*1*1"}}}""");
        Write("Data/Json/MaterialEditor.txt", "{}");
        var world = World.New(new AssetStore(folder));
        Assert.Equal(("straight", ""), (GameEditorData.LoadJson_UnitPathDes()["30001"].Des, GameEditorData.LoadJson_UnitPathDes()["30001"].Path));
        Assert.Equal([("", 0), ("Group_2", 1)], GameEditorData.LoadJson_PropGroup().Values.Select(row => (row.DataGroup.GroupName, row.DataGroup.GroupMatrix.Position.X)));
        Assert.Empty(GameEditorData.LoadJson_Material());
        Assert.Empty(world.Journal.Lines);
        var steps = GameEditorData.LoadJson_RobotAction(new() { ["7"] = new() { Action = "0:9|3:1" } });
        Assert.Equal([new("0", "9"), new("3", "1")], steps["7"]);
    }

    [Fact]
    public void Two_ids_of_one_template_share_its_pool()
    {
        Table("UnitRoad", Unit("1", "30001@0*0*0"));
        Begin(0, "1");
        var pools = GameSpawnManager.Instance;
        var first = pools.SpawnProp("one", "coin", 2);
        var second = pools.SpawnProp("two", "coin", 2);
        var group = first!.Parent!.Children.Count;
        pools.DespawnProp(first);
        pools.DespawnProp(first);
        Assert.Same(first, pools.SpawnProp("two", "coin", 2));
        Assert.NotSame(second, pools.SpawnProp("one", "coin", 2));
        Assert.Equal(group + 1, first.Parent.Children.Count);
        Assert.Null(pools.SpawnEffect("missing"));
    }

    [Fact]
    public void A_gate_turns_its_paths_along_with_it()
    {
        Table("UnitRoad", Unit("1", "30001@0*0*0"));
        Table("WayPointGroupID", """{"ID":"7","Data":{"Data":[{"Grammar":"0*0*10|1*2|0*0*20","GrammarAction":"1|2","MarkPath":-2}]}}""");
        Begin(0, "1");
        var gate = new SceneObject("gate") { Position = new(5, 0, 100), LocalEuler = new(0, 90, 0) };
        _ = new SceneObject("Model", gate);
        gate.Add<AniBase>();
        var paths = gate.Add<PointGroupBase>();
        paths.BaseData = "7";
        paths.Init();
        var path = Assert.Single(paths.GetPointList_Group()!);
        Assert.Equal(-2, path.MarkPath);
        Assert.Equal([0, 0, 0], path.ListAction); // not as many as points
        Assert.Equal([15, 25], path.ListV3.Select(point => MathF.Round(point.X, 3)));
        Assert.All(path.ListV3, point => Assert.Equal(100, point.Z, 3));
        paths.BaseData = "8";
        paths.Init();
        Assert.Null(paths.GetPointList_Group());
    }

    [Fact]
    public void Choices_in_a_row_avoid_the_last_two_and_a_chain_the_last()
    {
        Assert.Equal(["1", "2", "3"], GameEditorData.GetGrammar("1|2|3"));
        for (var i = 0; i < 20; i++)
        {
            Assert.Equal(3, GameEditorData.GetGrammar("a*b*c|a*b*c|a*b*c").Distinct().Count());
            var pairs = GameEditorData.GetGrammar("a*b|a*b|a*b|a*b");
            Assert.NotEqual(pairs[0], pairs[1]);
            Assert.Equal(["a", "a"], pairs[2..]);
            var road = new RoadIDData { Style = "", Task = "", TaskCount = "", Mode = "1", Des = "", Group = "0*5", Chain = "a*b|c|a*b", DList = "" };
            var chain = GameEditorData.LoadJson_RoadChain(new() { ["1"] = road })["1"];
            Assert.Contains(string.Concat(chain), (string[])["acb", "bca"]);
            Assert.Equal(["5"], GameEditorData.LoadJson_RoadGroup(new() { ["1"] = road }).Keys);
        }
    }

    [Fact]
    public void A_broken_row_is_reported_and_left_out()
    {
        Table("RoadID", Road("1", "10001"), """{"ID":"2","Data":{"Style":""}}""", Road("1", "10002"), """{"ID":3,"Data":{"Style":1,"Task":"","TaskCount":"","Mode":"","Des":"","Group":"","Chain":null,"DList":""}}""");
        Write("Data/Json/UnitPath.txt", "{");
        var world = World.New(new AssetStore(folder));
        var roads = GameEditorData.LoadJson_RoadID("Data/Json/RoadID");
        Assert.Equal(["1", "3"], roads.Keys);
        Assert.Equal(("10001", "1", ""), (roads["1"].DList, roads["3"].Style, roads["3"].Chain));
        Assert.Equal(2, world.Journal.Lines.Count(line => line.Text.Contains("Data/Json/RoadID")));
        Assert.Empty(GameEditorData.LoadJson_UnitPath());
        Assert.Equal(3, world.Journal.Lines.Count);
    }
}
