namespace FiveLanes.Game.Tests;

public sealed class RunnerWidgetTests : IScratchNotify
{
    readonly World world = World.New();
    string heard = "";

    void IScratchNotify.OnScratched(UIScratchTicketList list, UIScratchTicket ticket) => heard += list.GetTicketIndex(ticket);
    void IScratchNotify.OnScratchOut(UIScratchTicketList list) => heard += "out";

    [Fact]
    public void Tickets_are_scratched_one_after_the_other()
    {
        var row = new SceneObject("row");
        foreach (var name in (string[])["Begin", "a", "b", "c", "End"])
        {
            var ticket = new SceneObject(name, row);
            if (name.Length > 1) continue;
            ticket.Add<Picture>();
            var mask = new SceneObject("Mask", ticket);
            mask.Add<Picture>();
            var tween = mask.Add<UITweenerFill>();
            (tween.from, tween.to, tween.Enabled) = (1, 0, false);
        }
        var list = row.Add<UIScratchTicketList>();
        list.Create();
        list.SetListener(this);
        list.Play();
        world.Run(4);
        Assert.Equal((3, "01out2", 0f), (list.Count, heard, list[2].Object.Find("Mask")!.Get<Picture>()!.Fill));
        Assert.Equal((true, false), (list[0].Light(), list[0].Light()));
        list.Reset();
        Assert.Equal((true, 1f), (list[0].Light(), list[2].Object.Find("Mask")!.Get<Picture>()!.Fill));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_rest_ends_only_its_own_pause(bool isPaused)
    {
        UIManager.Instance.Init();
        var time = TimeManager.Instance;
        if (isPaused) time.GamePause();
        var rest = UIManager.Instance.CreateAndGetUIPage<UnusePanel>()!;
        rest.Show();
        Assert.True(time.pIsPauseGame);
        rest.Hide();
        Assert.Equal(isPaused, time.pIsPauseGame);
    }

    // Goal, its prop, how far it has come.
    [Theory]
    [InlineData(1002, 20004, 7)]
    [InlineData(1002, 5, 0)]
    [InlineData(1004, 5, 2)]
    [InlineData(1004, 0, 1)]
    [InlineData(1008, 0, 0)]
    [InlineData(1008, 5, 3)]
    [InlineData(1014, 5, 4)]
    [InlineData(1001, 5, 0)]
    public void Goals_read_the_run(int goal, int prop, int progress)
    {
        var run = GameData.Instance;
        run.GainPropCtn[20004] = 7;
        (run.KillMasterNum, run.KillObstacle, run.BalloonNum) = (2, 3, 4);
        run.ReachGoal(1004);
        Assert.Equal(progress, GameBarElement.Mode_handle(goal, prop));
    }
}
