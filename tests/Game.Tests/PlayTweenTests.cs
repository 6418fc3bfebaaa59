namespace FiveLanes.Game.Tests;

public class PlayTweenTests
{
    readonly SceneObject thing;
    readonly PlayTween player;
    int ends;

    public PlayTweenTests()
    {
        World.New();
        thing = new("thing");
        player = thing.Add<PlayTween>();
        player.onFinish += _ => ends++;
    }

    static void Run(float seconds) => World.Current.Run(seconds);

    T Add<T>(float duration) where T : UITweenerBase, new()
    {
        var tween = thing.Add<T>();
        tween.duration = duration;
        tween.Enabled = false;
        return tween;
    }

    [Fact]
    public void The_end_comes_with_the_last_tween()
    {
        Add<UITweenScale>(0.5f);
        Add<Tween3DPosition>(1);
        player.Play(true);
        Run(0.9f);
        Assert.Equal((true, 0), (player.IsPlaying(), ends));
        Run(0.2f);
        Assert.Equal((false, 1), (player.IsPlaying(), ends));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void With_nothing_to_wait_for_it_comes_in_the_next_tick_and_the_target_goes(bool one)
    {
        var target = player.pTweenTarget = new("target");
        if (one) target.Add<UITweenScale>().duration = 0;
        player.pDisableWhenFinished = PlayTween.DisableCondition.DisableAfterForward;
        player.Play(true);
        Assert.Equal(0, ends);
        World.Current.Tick();
        Assert.Equal((1, false), (ends, target.Active));
    }

    [Fact]
    public void Directions()
    {
        var tween = Add<UITweenScale>(0.5f);
        player.pPlayDirection = Direction.Reverse;
        player.Play(false);
        Run(0.6f);
        Assert.Equal(1, tween.tweenFactor);
        player.Play(true);
        Run(0.6f);
        Assert.Equal(0, tween.tweenFactor);
        player.pPlayDirection = Direction.Toggle;
        player.Play(true);
        Run(0.3f);
        Assert.Equal(0.6f, tween.tweenFactor, 0.05f);
        player.pPlayDirection = Direction.Stop;
        player.Play(true);
        Assert.Equal((false, 2), (tween.Enabled, ends));
        World.Current.Tick();
        Assert.Equal(3, ends);
    }

    [Fact]
    public void Ended_tweens_are_rewound_running_ones_go_on()
    {
        var (ended, running) = (Add<UITweenScale>(0.2f), Add<Tween3DPosition>(1));
        player.pResetIfDisabled = true;
        player.Play(true);
        Run(0.5f);
        player.Play(true);
        Assert.Equal(0, ended.tweenFactor);
        Assert.Equal(0.5f, running.tweenFactor, 0.03f);
    }

    [Fact]
    public void A_target_that_is_off_stays_off_unless_told_otherwise()
    {
        player.pTweenTarget = new("target");
        player.pTweenTarget.Add<UITweenScale>();
        player.pTweenTarget.SetActive(false);
        player.Play(true);
        Assert.False(player.IsPlaying());
        player.pIfDisabledOnPlay = PlayTween.EnableCondition.EnableThenPlay;
        player.Play(true);
        Assert.True(player.IsPlaying() && player.pTweenTarget.Active);
    }

    [Fact]
    public void The_pointer_plays_there_and_back()
    {
        var tween = Add<UITweenScale>(0.2f);
        player.pTrigger = PlayTween.Trigger.OnPointerUpOrDown;
        ((ITakesRelease)player).OnRelease(default);
        Assert.False(player.IsPlaying());
        ((ITakesPress)player).OnPress(default);
        Run(0.3f);
        Assert.Equal(1, tween.tweenFactor);
        ((ITakesRelease)player).OnRelease(default);
        Run(0.3f);
        Assert.Equal(0, tween.tweenFactor);
    }

    [Fact]
    public void A_page_that_opens_again_plays_from_the_start()
    {
        var tween = Add<UITweenScale>(0.2f);
        (player.pTrigger, player.pResetOnPlay) = (PlayTween.Trigger.OnActive, true);
        for (var opening = 0; opening < 2; opening++)
        {
            thing.SetActive(false);
            thing.SetActive(true);
            Assert.Equal(0, tween.tweenFactor);
            Run(0.3f);
            Assert.Equal(1, tween.tweenFactor);
        }
    }
}
