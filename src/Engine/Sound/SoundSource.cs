namespace FiveLanes.Engine;

/// <summary>
/// Plays one sound at a time, in real time, also in a pause of the game. Switched off it falls silent. Its state is the same
/// without a sound card.
/// </summary>
public sealed class SoundSource : Component
{
    float delay;
    bool paused;

    public Sound? Sound { get; set; }
    [Template] public bool Loop { get; set; }
    [Template] public float Volume { get; set; } = 1;

    /// <summary>2: an octave higher and twice as fast.</summary>
    [Template] public float Pitch { get; set; } = 1;
    [Template] public bool Mute { get; set; }

    /// <summary>Also true in a pause and while a delay runs.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Makes a noise now: playing, not paused, its delay over.</summary>
    public bool IsHeard => IsPlaying && !paused && delay <= 0;

    /// <summary>As it reaches the ear.</summary>
    public float Loudness => Mute || Object.World.Sounds.Mute ? 0 : Volume;

    /// <summary>Counts the starts, so that the device hears one while the sound is still playing.</summary>
    public int Starts { get; private set; }

    /// <summary>Seconds into the sound.</summary>
    public float Time { get; private set; }

    /// <summary>From the beginning, after some seconds.</summary>
    public void Play(float delay = 0)
    {
        if (Sound == null || !Running) return;
        this.delay = delay;
        Time = 0;
        paused = false;
        IsPlaying = true;
        Starts++;
        Object.World.Sounds.Add(this);
    }

    public void Stop() => IsPlaying = false;

    /// <summary>Holds sound and delay until <see cref="Resume"/>.</summary>
    public void Pause() => paused = true;
    public void Resume() => paused = false;

    protected internal override void OnDisabled() => Stop();

    internal void Advance(float seconds)
    {
        if (paused) return;
        if (delay > 0)
        {
            delay -= seconds;
            return;
        }
        Time += seconds * Pitch;
        if (Time < Sound?.Length) return;
        if (Loop && Sound != null) Time %= Sound.Length; // it may have been replaced by a missing one
        else Stop();
    }
}
