namespace FiveLanes.Engine;

/// <summary>Plays one sound at a time. Keeps its state without a sound card too.</summary>
public sealed class SoundSource : Component
{
    public Sound? Sound { get; set; }
    [Template] public bool Loop { get; set; }
    [Template] public float Volume { get; set; } = 1;
    [Template] public float Pitch { get; set; } = 1;
    [Template] public bool Mute { get; set; }

    public bool IsPlaying { get; private set; }

    /// <summary>Seconds into the sound.</summary>
    public float Time { get; private set; }

    public void Play(float delay = 0) => IsPlaying = Sound != null;
    public void Stop() => IsPlaying = false;
    public void Pause() { }
    public void Resume() { }
}
