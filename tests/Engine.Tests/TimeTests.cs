namespace FiveLanes.Engine.Tests;

public sealed class TimeTests
{
    readonly World world = World.New();

    sealed class Host : Component;

    readonly List<string> seen = [];

    IEnumerator<Wait> Watch(string name, params Wait[] waits)
    {
        seen.Add($"{name} at {world.Clock.Ticks}");
        foreach (var wait in waits)
        {
            yield return wait;
            seen.Add($"{name} at {world.Clock.Ticks}");
        }
    }

    [Fact]
    public void Routines_start_at_once_and_end_their_waits_at_the_nearest_tick()
    {
        var host = new SceneObject("host").Add<Host>();
        host.StartRoutine(Watch("a", Wait.Tick, Wait.Seconds(0.1f), Wait.For(Watch("inner", Wait.Tick)), Wait.Tick));
        Assert.Equal(["a at 0"], seen);
        world.Run(1);
        Assert.Equal(["a at 0", "a at 1", "a at 7", "inner at 7", "inner at 8", "a at 8", "a at 9"], seen);
    }

    [Fact]
    public void A_pause_holds_steps_and_game_seconds_but_not_real_ones()
    {
        var host = new SceneObject("host").Add<Host>();
        world.Run(1);
        world.Clock.Scale = 0;
        host.StartRoutine(Watch("game", Wait.Seconds(0.1f)));
        host.StartRoutine(Watch("real", Wait.RealSeconds(0.1f)));
        seen.Clear();
        world.Run(1);
        Assert.Equal(["real at 66"], seen);
        Assert.Equal(50, world.Clock.Steps);
        host.Object.SetActive(false); // ends the routine that still waits
        world.Clock.Scale = 1;
        host.Object.SetActive(true);
        world.Run(1);
        Assert.Single(seen);

        // A destroyed host ends them at once, too, not only at the end of its last tick.
        host.StartRoutine(Watch("last", Wait.Tick));
        host.Object.Destroy();
        host.StartRoutine(Watch("too late"));
        world.Tick();
        Assert.Equal(2, seen.Count);
    }

    [Fact]
    public void A_routine_cleans_up_whoever_ends_it()
    {
        var (host, heir) = (new SceneObject("host").Add<Host>(), new SceneObject("heir").Add<Host>());
        host.StartRoutine(Use("stopped", end: null));
        host.StopRoutines();
        host.StartRoutine(Use("ends itself", host.StopRoutines));
        world.Tick();
        Assert.Equal(["stopped at 0", "ends itself at 1"], seen);

        IEnumerator<Wait> Use(string name, Action? end)
        {
            try
            {
                yield return Wait.Tick;
                end?.Invoke();
                yield return Wait.Tick;
            }
            finally { heir.StartRoutine(Watch(name)); }
        }
    }

    [Fact]
    public void Who_looks_again_in_the_next_tick_lets_this_one_go_on()
    {
        var looks = 0;
        void Look()
        {
            if (++looks < 9) world.Post(Look);
        }
        Look();
        world.Tick();
        Assert.Equal(2, looks);
    }

    [Fact]
    public void A_press_is_kept_until_a_tick_took_it_and_lasts_for_that_tick()
    {
        world.Keys.Press(Key.Left);
        world.Keys.Release(Key.Left);
        Assert.False(world.Keys.IsPressed(Key.Left));
        world.Tick();
        Assert.True(world.Keys.IsPressed(Key.Left) && world.Keys.IsHeld(Key.Left));
        world.Tick();
        Assert.True(world.Keys.IsReleased(Key.Left));
        Assert.False(world.Keys.IsHeld(Key.Left));
    }

    [Fact]
    public void Two_taps_during_a_slow_picture_are_two_presses_and_a_key_that_stays_down_is_held()
    {
        for (var tap = 0; tap < 2; tap++)
        {
            world.Keys.Press(Key.Left);
            world.Keys.Release(Key.Left);
        }
        world.Keys.Press(Key.Left);
        var presses = 0;
        for (var tick = 0; tick < 10; tick++)
        {
            world.Tick();
            if (world.Keys.IsPressed(Key.Left)) presses++;
        }
        Assert.Equal((3, true), (presses, world.Keys.IsHeld(Key.Left)));
    }
}
