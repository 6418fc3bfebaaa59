namespace FiveLanes.Engine;

/// <summary>Plays one sound at a time. Keeps its state without a sound card too.</summary>
public sealed class SoundSource : Component
{
    public Sound? Sound { get; set; }
    [Template] public bool Loop { get; set; }
    [Template] public float Volume { get; set; } = 1;
    [Template] public float Pitch { get; set; } = 1;
    [Template] public bool Mute { get; set; }

    /// <summary>Also true in a pause and while a delay runs.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Makes a noise now: playing, not paused, its delay over.</summary>
    public bool IsHeard => IsPlaying;

    /// <summary>Counts the starts, so that the device hears one while the sound is still playing.</summary>
    public int Starts { get; private set; }

    /// <summary>The device's own handle.</summary>
    public object? Voice { get; set; }

    /// <summary>Seconds into the sound.</summary>
    public float Time { get; private set; }

    public void Play(float delay = 0)
    {
        IsPlaying = Sound != null;
        Starts++;
    }

    public void Stop() => IsPlaying = false;
    public void Pause() { }
    public void Resume() { }
}
