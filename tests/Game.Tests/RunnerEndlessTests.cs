namespace FiveLanes.Game.Tests;

/// <summary>The role on the road of a real run.</summary>
public sealed class RunnerEndlessTests : RunningGame
{
    static Role Runner => RoleService.Instance.GetRunningRole()!;
    static GameData Run => GameData.Instance;

    [Fact]
    public void The_hero_runs_falls_and_is_carried_back()
    {
        StartGame();
        DataCenter.Instance.PassData.PassInfo[0] = 1; // no lesson any more
        Enter<GSEndless>();
        Until(() => Runner.GetPos().Z > 100);
        world.Keys.Press(Key.Right);
        world.Run(0.2f);
        world.Keys.Release(Key.Right);
        world.Run(0.3f);
        Assert.Equal((5f, 0f), (Runner.GetPos().X, MathF.Round(Runner.GetPos().Y, 2)));

        Runner.Shield();
        var fallen = Runner.GetPos().Z;
        Fall();
        Assert.Equal((false, true), (Run.IsShield, Runner.isRebroningGoToRoad));
        Until(() => !Runner.isRebroningGoToRoad);
        var back = Runner.GetPos().Z;
        Assert.Equal(fallen, back, 50f); // not far off
        world.Run(1);
        Assert.InRange(Runner.GetPos().Z, back + 10, back + 30);
        Assert.Equal(0, Runner.GetPos().Y, 2);

        Fall();
        Assert.True(Run.IsLose);
        Until(() => UIManager.Instance.IsShown<DLReBornPanel>());
        Press(UIManager.Instance.GetUIPage<DLReBornPanel>()!, "PackInfo/BuyBtn");
        Until(() => !Run.IsLose && Runner.GetPos().Z > back + 30);

        // Paused in the middle of a dash's cut-in: it waits, nobody steers meanwhile, and then all goes on.
        var cutIn = States.pCurrentGS!.CreateAndGetUIPage<DLIllustrationPanel>()!;
        Runner.Dash(RunnerProp.Sprint);
        Until(() => cutIn.pIsShow);
        var (hud, pause, lane) = (UIManager.Instance.GetUIPage<DLGamePanel>()!, States.pCurrentGS!.CreateAndGetUIPage<DLPausePanel>()!, Runner.pRoadChecker.pCurrentIndex);
        Press(hud, "PlayerCtr/PauseBtn");
        foreach (var key in (Key[])[Key.Left, Key.Right, Key.Right])
        {
            world.Keys.Press(key);
            world.Run(1);
            world.Keys.Release(key);
        }
        Assert.Equal((true, 0f, lane), (cutIn.pIsShow, TimeManager.timeScale, Runner.pRoadChecker.pCurrentIndex));
        Press(pause, "InfoList/ContinueBtn");
        Until(() => Runner is Robot);
        Assert.Equal((false, 1f), (cutIn.pIsShow, TimeManager.timeScale));

        void Fall()
        {
            Runner.SetPos(Runner.GetPos() with { Y = -30 });
            world.Run(0.1f);
        }
    }
}
