namespace FiveLanes.Engine;

/// <summary>
/// All sources of a world. They keep their state by the clock alone; a sound card looks at them after each tick and makes the
/// same heard, so nothing changes where there is none.
/// </summary>
public sealed class Sounds(World world)
{
    readonly List<SoundSource> playing = [];

    /// <summary>Sources that play, paused ones included. One that is gone from here is silent.</summary>
    public IReadOnlyList<SoundSource> Playing => playing;

    /// <summary>Nothing is heard, whatever starts; all sources run on.</summary>
    public bool Mute { get; set; }

    internal void Add(SoundSource source)
    {
        if (!playing.Contains(source)) playing.Add(source);
    }

    internal void Update()
    {
        foreach (var source in playing)
            if (source.IsPlaying) source.Advance(world.Clock.RealDelta);
        playing.RemoveAll(static source => !source.IsPlaying || source.IsDestroyed);
    }
}
