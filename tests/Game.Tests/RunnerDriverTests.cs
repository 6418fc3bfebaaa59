namespace FiveLanes.Game.Tests;

/// <summary>The figure at the wheel of the runner's car.</summary>
public sealed class RunnerDriverTests
{
    readonly World world = World.New();
    readonly HeroPlayer driver;
    readonly List<string> shown = [];

    public RunnerDriverTests()
    {
        CarManager.Instance.CreateHostCar(1101, 17101);
        driver = HeroManager.Instance.pHeroPlayer!;
        Run(0.5f);
        Assert.Equal(["Drive"], shown);
        shown.Clear();
    }

    void Run(float seconds)
    {
        for (var ticks = seconds * Clock.TicksPerSecond; ticks > 0; ticks--)
        {
            world.Tick();
            HeroManager.Instance.Update(TimeManager.deltaTime);
            var now = driver.RoleAnimator!.State;
            if (shown.LastOrDefault() != now) shown.Add(now);
        }
    }

    [Fact]
    public void Every_move_comes_back_to_driving()
    {
        driver.TurnLeft();
        Run(1);
        driver.SprintStart();
        Run(3);
        driver.JumpStart();
        Run(2);
        driver.Crash();
        driver.Crash();
        Run(1.5f);
        Assert.Equal(["Turn Left start", "Drive", "SprintStart", "SprintIn", "SprintOver", "Drive", "JumpStart", "JumpOver", "Drive", "Crash", "Drive"], shown);
        driver.Die();
        Run(3);
        Assert.Equal("Die2", shown[^1]);
    }

    [Fact]
    public void Arrow_keys_steer_the_car()
    {
        world.Keys.Press(Key.Right);
        world.Tick();
        PlayerControlManager.Instance.Update(0);
        InputManager.Instance.Update(0);
        Assert.Equal(1, CarManager.Instance.pHostPlayerCar!.pHostCarAI.pRoadChecker.pCurrentIndex);
    }

    [Fact]
    public void Looks_around_now_and_then()
    {
        Run(7);
        Assert.Equal(["Drive", "Idle", "Drive"], shown);
    }

    [Fact]
    public void What_the_driver_of_the_last_run_was_doing_doesnt_move_this_one()
    {
        driver.Idle(); // leads back to driving when its clip is nearly over
        CarManager.Instance.ReleaseRes();
        world.Tick();
        CarManager.Instance.CreateHostCar(1101, 17101);
        HeroManager.Instance.pHeroPlayer!.RoleAnimator!.Play("Idle");
        world.Run(3);
        Assert.Equal("Idle", HeroManager.Instance.pHeroPlayer!.RoleAnimator!.State);
    }
}
