namespace FiveLanes.Engine.Tests;

public class SoundTests
{
    readonly SoundSource source;

    public SoundTests()
    {
        World.New();
        source = new SceneObject("sound").Add<SoundSource>();
        source.Sound = new("beep", "", 2);
    }

    static void Run(float seconds) => World.Current.Run(seconds);

    [Fact]
    public void Lengths_come_from_the_files()
    {
        Assert.Equal(82.3f, World.Current.Assets.Sound("Audio/background2")!.Length, 0.05f);
        foreach (var name in World.Current.Assets.Names(".ogg")) Assert.InRange(World.Current.Assets.Sound(name)!.Length, 0.05f, 90);
    }

    [Fact]
    public void A_sound_ends_by_itself_a_loop_never()
    {
        source.Play();
        Run(1.9f);
        Assert.True(source.IsPlaying);
        Run(0.2f);
        Assert.False(source.IsPlaying);
        Assert.Empty(World.Current.Sounds.Playing);
        source.Loop = true;
        source.Play();
        Run(5);
        Assert.Equal(1, source.Time, 0.05f);
        source.Sound = World.Current.Assets.Sound("lost");
        source.Play();
        Run(0.1f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Pitch_shortens_it_and_a_game_pause_does_not_stop_it()
    {
        source.Pitch = 2;
        World.Current.Clock.Scale = 0;
        source.Play();
        Run(0.9f);
        Assert.True(source.IsPlaying);
        Run(0.2f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Delay_and_pause_keep_it_waiting()
    {
        source.Play(delay: 1);
        Run(0.5f);
        Assert.True(source is { IsPlaying: true, IsHeard: false });
        Run(1);
        Assert.True(source.IsHeard);
        source.Pause();
        Run(5);
        Assert.True(source is { IsPlaying: true, IsHeard: false });
        source.Resume();
        Assert.Equal(0.5f, source.Time, 0.05f);
        source.Object.SetActive(false);
        Assert.False(source.IsPlaying);
    }
}
