namespace FiveLanes.Game.Tests;

/// <summary>Timers, tickets and tasks of the runner game.</summary>
public sealed class CountingTests
{
    readonly World world = World.New();

    static PlayerData Runner => DataCenter.Instance.PlayerData;

    [Fact]
    public void Golden_eggs_get_ready_one_after_the_other()
    {
        var now = new DateTime(2026, 3, 2);
        world.Date = () => now;
        DL0ActivityData.dataMap = new() { [1] = new() { time = 0 }, [2] = new() { time = 90 } };
        Runner.DL0ActivityInfoData = new() { [1] = 1, [2] = 0 };
        Runner.EggTime = now.AddDays(-1);
        var (eggs, opened) = (EggsCountdownTime.Instance, 0);
        string Show(int egg) => eggs.EggsShowTime(egg, _ => opened++);

        Assert.Equal("", Show(2)); // while the first waits
        Runner.EggActivityHadAction(1);
        now = now.AddSeconds(10.9);
        Assert.Equal("89:50", Show(2));
        now = now.AddMinutes(90);
        Assert.Equal(("", ""), (Show(2), Show(2)));
        Assert.Equal((1, 1, now), (opened, Runner.DL0ActivityInfoData[2], Runner.EggTime));
        Assert.Equal("", Show(3));
    }

    [Fact]
    public void The_menus_award_comes_faster_for_who_waits()
    {
        var award = MainAwardManager.Instance;
        award.AwardTimeLeft = 119.99f;
        Assert.Equal("01 : 59", award.AwardCountDown());
        award.AwardTimeLeft = 299;
        for (var i = 0; i < 60 * 100; i++)
        {
            world.Tick();
            award.Update(0);
        }
        Assert.Equal(249, award.AwardTimeLeft, 0.1f);
        for (var i = 0; i < 60 * 250; i++)
        {
            world.Tick();
            award.Update(0);
            award.AwardCountDown();
        }
        Assert.Equal((0, ""), (award.AwardTimeLeft, award.AwardCountDown()));
    }

    [Theory]
    [InlineData("5 5 5 5 5 5 5 5 5", 510)]
    [InlineData("0 0 0 0 0 0 0 0 0", 0)]
    [InlineData("1 2 3 5 5 5 2 3 1", 4)]
    [InlineData("1 2 3 4 1 3 2 4 3", 64)]
    [InlineData("1 2 7 4 7 3 7 4 5", 128)]
    [InlineData("7 2 1 4 7 3 1 4 7", 256)]
    [InlineData("7 2 1", 0)]
    public void A_line_of_equal_symbols_wins(string symbols, int lines)
    {
        var ticket = ScratchTicketLogic.FillinTicket([.. symbols.Split(' ').Select(int.Parse)], 3, 3);
        Assert.Equal(lines, ScratchTicketLogic.CheckScratchTicket3x3(ticket, 3));
    }

    [Fact]
    public void Made_up_tickets_never_win()
    {
        for (var i = 0; i < 500; i++)
        {
            var ticket = ScratchTicketLogic.FillFailTicket(1, 4);
            Assert.Equal(0, ScratchTicketLogic.CheckScratchTicket3x3(ticket, 3));
            Assert.All(ticket.Cast<int>(), symbol => Assert.InRange(symbol, 1, 4));
        }
        var filled = ScratchTicketLogic.FillAllEmpty(1, 3, ScratchTicketLogic.FillinTicket([1, 0, 2, 0], 3, 3));
        Assert.InRange(filled[0, 1], 2, 3);
        Assert.Equal(3, filled[1, 0]);
    }

    [Fact]
    public void A_counter_calls_when_nothing_more_comes()
    {
        var calls = new List<int>();
        var counter = Counter.CreateCounter(2, table => calls.Add(table!.GetInt32(Counter.COUNT_STRING)));
        void Pass(float seconds) { for (var i = 0; i < seconds * 10; i++) counter.Update(0.1f); }
        for (var i = 0; i < 5; i++)
        {
            counter.AddCount();
            Pass(1);
        }
        Assert.Empty(calls);
        Pass(10);
        counter.AddCount();
        Pass(10);
        counter.Reactive();
        Pass(10);
        Assert.Equal([5, 0], calls);
    }

    sealed class Listener(List<string> heard) : ITaskNoise
    {
        public void OnTaskFinishPoint(TaskLevelData task) => heard.Add("done");
        public void OnTaskCurPoint(TaskLevelData task) => heard.Add($"{(TaskStyle)task.TaskID} {task.TaskCurData}");
    }

    [Fact]
    public void A_stage_has_its_own_tasks_and_some_that_are_still_to_do()
    {
        var each = Enumerable.Range(1, 11).ToDictionary(id => id, _ => 2);
        MSTaskData.dataMap = new(each.Select(one => KeyValuePair.Create(one.Key, new MSTaskData { TaskCanUse = one.Key == 6 ? 0 : 1 })));
        PassData.dataMap = new()
        {
            [3] = new() { UseTaskID = [4, 0], DisableTaskID = [5, 7, 8, 9, 10, 11], TaskData = each, TaskDataMax = each, TaskDataRatio = each },
        };
        Runner.TaskInfo[3] = 1 << 0; // the first is done
        var (tasks, heard) = (TaskManager.Instance, new List<string>());
        tasks.RegisterNotify(new Listener(heard));
        tasks.TaskCollion(TaskStyle.Gold);

        tasks.InitTaskIDList(3);
        tasks.InitTaskList();
        Assert.Equal(4, tasks.pTaskManagerData[0].TaskID);
        Assert.Equal([2, 3], tasks.pTaskManagerData.Skip(1).Select(task => task.TaskID).Order());

        for (var i = 0; i < 5; i++) tasks.TaskCollion(TaskStyle.Gold);
        tasks.TaskCollion(TaskStyle.Oil);
        Assert.Equal(["Gold 1", "Gold 2", "Gold 3", "done", "Gold 4", "Gold 5"], heard);
        Assert.Equal(1, tasks.CompleteTasks());
        tasks.TaskDataClean();
        Assert.Equal(0, tasks.CompleteTasks());

        // There is room for three.
        Runner.TaskInfo.Clear();
        PassData.dataMap[3].UseTaskID = [2, 3];
        tasks.InitTasks(3);
        Assert.Equal(3, tasks.pTaskManagerData.Count);
    }
}
