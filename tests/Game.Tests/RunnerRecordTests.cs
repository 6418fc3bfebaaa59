namespace FiveLanes.Game.Tests;

public class RunnerRecordTests
{
    static readonly DateTime Noon = new(2026, 3, 2, 12, 0, 0);

    string folder = "";

    static PlayerData Player => DataCenter.Instance.PlayerData;

    /// <summary>A new run of the game over the same files.</summary>
    void Start(DateTime? date = null)
    {
        folder = World.New(saves: folder == "" ? null : folder).SaveFolder;
        World.Current.Date = () => date ?? Noon;
        var tuning = DLGameGlobalData.Instance;
        (tuning.energyStartValue, tuning.energyEachRecoverTime, tuning.energyZeroRecoverTime, tuning.energyMaxRecoverTime) = (5, 5, 10, 5);
        tuning.eggDroptimes = "3";
    }

    [Fact]
    public void The_first_start_writes_the_settings()
    {
        Start();
        Assert.Equal(-1, Player.QualityLevel);
        var text = File.ReadAllText(SystemConfig.ConfigPath);
        Assert.StartsWith("<root>\n<record>\n<id>0</id>\n", text);
        Assert.Contains("\n<lastOfflineTime/>\n<PropDataInfo/>\n<PassInfo>", text);
        Assert.Contains("\n<GuideGroup>0:1|1:1|2:1|3:1|4:1|5:1|6:1</GuideGroup>\n", text);
        Assert.Contains("\n<DL0ActivityInfoData>1:0|2:0|3:0</DL0ActivityInfoData>\n", text);
        Assert.EndsWith("<DollGameTip>0</DollGameTip>\n</record>\n</root>\n", text);
    }

    [Fact]
    public void Changes_are_told_saved_and_there_after_a_restart()
    {
        Start();
        List<BindingDataBase.ClassType> told = [];
        foreach (var kind in Enum.GetValues<BindingDataBase.ClassType>()) BindingWatcher.Instance.Watch(kind, _ => told.Add(kind));
        Assert.True(Player.MinusProp(20006, 5));
        Assert.False(Player.MinusProp(20006, 1));
        Player.UpLevel(1101, 1110, 2);
        Assert.True(DataCenter.Instance.RoleDataHandle.CheckRoleSkillUnlock(1101, 2)); // which comes with level 3
        Player.SaveConfigData();
        Assert.Equal([BindingDataBase.ClassType.PlayeData, BindingDataBase.ClassType.RoleDataHandle], told);
        Player.GameCtlStateMin(0);
        Player.FinishedGuides.Add(4);
        Player.EggTime = Noon.AddHours(-1);
        Player.AllAdd(2101, 1);
        (Player.GameLoginDay, Player.UserId, Player.RankingTime, Player.UIFirstShow["Panel"]) = (61, "me", Noon, 1);
        DataCenter.Instance.PassData.PassInfo[1] = 3;
        Player.SaveConfigData();
        var text = File.ReadAllText(SystemConfig.ConfigPath);

        Start();
        Assert.Equal(3, DataCenter.Instance.PassData.PassInfo[1]); // also when it is the first that is asked for
        Assert.Equal((0, 6, Noon.AddHours(-1)), (Player.DLPropDataInfo[20006], Player.GameCtl, Player.EggTime));
        Assert.Equal([4], Player.FinishedGuides);
        Assert.Equal((61, "me", Noon, 1), (Player.GameLoginDay, Player.UserId, Player.RankingTime, Player.UIFirstShow["Panel"]));
        Assert.True(DataCenter.Instance.RoleDataHandle.CheckStateUnlock(2101));
        Assert.True(DataCenter.Instance.RoleDataHandle.CheckRoleSkillUnlock(1101, 2)); // comes with the third level
        Player.SaveConfigData();
        Assert.Equal(text, File.ReadAllText(SystemConfig.ConfigPath));
    }

    [Fact]
    public void An_unreadable_file_is_kept_and_one_bad_value_costs_only_itself()
    {
        Start();
        Player.SaveConfigData();
        var text = File.ReadAllText(SystemConfig.ConfigPath);
        File.WriteAllBytes(SystemConfig.ConfigPath, "<root><rec"u8.ToArray());
        Start();
        Assert.Equal(7, Player.GameCtl);
        Assert.Equal("<root><rec", File.ReadAllText(SystemConfig.ConfigPath + ".bad"));
        Assert.Equal(text, File.ReadAllText(SystemConfig.ConfigPath));

        const string faulty = "<root><record><id>0</id><GameCtl>x</GameCtl><EggTime>soon</EggTime><AwardStars>3</AwardStars><DLPropDataInfo>20004:70|20005:x</DLPropDataInfo></record></root>";
        SafeFile.Write(SystemConfig.ConfigPath, faulty);
        Start();
        Assert.Equal((7, new DateTime(2016, 1, 1, 13, 11, 11), 3), (Player.GameCtl, Player.EggTime, Player.AwardStars));
        Assert.Equal((70, 0), (Player.GetPropNum(20004), Player.GetPropNum(20005)));
        Player.SaveConfigData();
        Assert.Equal(faulty, File.ReadAllText(SystemConfig.ConfigPath + ".bad2"));
    }

    [Theory, InlineData(nameof(PlayerData.TaskInfo)), InlineData(nameof(PlayerData.GuideGroup))]
    public void Paying_goes_on_when_the_record_cannot_be_saved(string lost)
    {
        Start();
        Player.DLPropDataInfo[20004] = 50;
        typeof(PlayerData).GetProperty(lost)!.SetValue(Player, null);
        Assert.True(Player.MinusProp(20004, 10));
        Assert.Contains(lost, Assert.Single(Ensure.TakeErrors(World.Current)));
        Start();
        Assert.Equal(0, Player.GetPropNum(20004)); // the old file is still there
    }

    [Fact]
    public void In_one_edition_everything_is_open()
    {
        Start();
        SystemCaller.Instance.BTOffice = 1;
        (DLGameGlobalData.Instance.BTowngold, DLGameGlobalData.Instance.BTownenergy) = (500, 9);
        var stages = DataCenter.Instance.PassData;
        Assert.True(PassData.dataMap.ContainsKey(stages.curGamePass) && !stages.CheckLock(stages.MaxPassCount));
        Assert.Equal((500, 9), (Player.GetPropNum(20004), Player.GetPropNum(20006)));

        var racer = RCPlayerData.Instance;
        Assert.True(racer.GetAllRoleUnlock() && racer.GetEndlessOpen() && racer.pIsFinishGuide);
        Assert.Equal((9000000, 0), (racer.GetPropNum(20004), racer.GetPropNum(20001)));
    }

    [Fact]
    public void An_older_record_gets_what_the_tables_have_got_since()
    {
        Start();
        SafeFile.Write(SystemConfig.ConfigPath, """
            <root><record><id>0</id><PassInfo>0:0|1:3</PassInfo><MaxPassCount>1</MaxPassCount><HighScores>0*900</HighScores>
            <DLPropDataInfo>20004:70</DLPropDataInfo><SegmentRanking/><curRoleID>9101</curRoleID><PetStateDic/><GuideGroup>1:1</GuideGroup>
            <RoleStateDic>1101:3</RoleStateDic><RoleLevelDic>1101:5</RoleLevelDic><PetExpDic>51001:150</PetExpDic></record></root>
            """);
        var (money, stages, pets) = (Player.DLPropDataInfo, DataCenter.Instance.PassData, DataCenter.Instance.PetDataHandle);
        Assert.Equal((70, 0), (money[20004], money[20005]));
        Assert.Equal((3, 0, PassData.dataMap.Count - 1), (stages.PassInfo[1], stages.PassInfo[2], stages.MaxPassCount));
        Assert.Equal((3, 0, -1), (stages.StarsOf(1), stages.StarsOf(2), stages.StarsOf(3))); // all were won: the next one is open
        Assert.Equal((900, PassData.dataMap.Count), (stages.HighScores[1], stages.HighScores.Count));
        Assert.Equal(PetData.dataMap.Keys, pets.StateDic.Keys);
        Assert.True(DataCenter.Instance.RoleDataHandle.CheckRoleSkillUnlock(1101, 3) && pets.CheckPetSkillUnlock(51001, 3)); // they can't grow any more
        Assert.Equal((1101, 2), (Player.curRoleID, Player.SegmentRanking.Count));
        Assert.Equal((1, 0), (Player.GuideGroup[1], Player.GuideGroup[6]));
    }

    [Theory]
    [InlineData("")]
    [InlineData("x")]
    [InlineData("1:x")]
    public void Lessons_that_cannot_be_read_do_not_begin_again(string groups)
    {
        Start();
        SafeFile.Write(SystemConfig.ConfigPath, $"<root><record><id>0</id><GuideGroup>{groups}</GuideGroup></record></root>");
        Assert.False(GuideManager.IsOpen(1));
    }

    // Stamina, minutes since the last point, stamina a tick later, text of the countdown then.
    [Theory]
    [InlineData(0, 9.99, 0, "00:01")]
    [InlineData(0, 23, 3, "05:00")]
    [InlineData(3, 12, 5, "")]
    [InlineData(4, 1440, 5, "")]
    [InlineData(30, 60, 30, "")]
    [InlineData(4, -1440, 4, "05:00")]
    public void Stamina_grows_back(int stamina, double minutes, int then, string countdown)
    {
        Start();
        Player.DLPropDataInfo[20006] = stamina;
        Player.EngeryTime = Noon.AddMinutes(-minutes);
        EnergyManager.Instance.Update(0);
        Assert.Equal((then, countdown), (Player.DLPropDataInfo[20006], EnergyManager.Instance.EngeryShowTime()));
    }

    [Fact]
    public void Levels_count_table_rows()
    {
        Start();
        var roles = DataCenter.Instance.RoleDataHandle;
        roles.LevelDic[1101] = 3;
        Assert.Equal((1103, 1104, 10, 7), (roles.GetLevelDataMap(1101), roles.GetNextLevelDataMap(1101, 1110), roles.GetLevelMax(1101, 1110), roles.DiffLevel(1101, 1110)));
        roles.UpLevel(1101, 1110, 20);
        Assert.Equal((10, 1110, true), (roles.GetLevel(1101), roles.GetNextLevelDataMap(1101, 1110), roles.CheckLevelMax(1101, 1110)));

        Assert.True(roles.UnlockRoleSkill(1101, 2));
        Assert.False(roles.UnlockRoleSkill(1101, 2));
        Assert.False(roles.UnlockRoleSkill(9, 2));

        var pets = DataCenter.Instance.PetDataHandle;
        (pets.StateDic[1], pets.StateDic[2]) = (0b1011, 0b1111_1000);
        Assert.Equal([1, 2, 4, 0], pets.GetPetSkills(1)!);
        Assert.Equal([4, 5, 6, 7], pets.GetPetSkills(2)!);
    }

    [Fact]
    public void Golden_eggs_open_one_after_the_other()
    {
        Start();
        Player.InitEggActivity();
        Assert.Equal((1, 1, 1), (Player.DayEggActivityFinish(), Player.EggActivityTimes(), Player.EggNextTime()));
        Player.EggActivityHadAction(2);
        Assert.NotEqual(Noon, Player.EggTime);
        Player.EggActivityHadAction(1);
        Assert.Equal(Noon, Player.EggTime);
        Assert.Equal((0, 0, 1), (Player.DayEggActivityFinish(), Player.EggActivityTimes(), Player.EggNextTime()));
    }
}
