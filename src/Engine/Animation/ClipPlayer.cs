namespace FiveLanes.Engine;

/// <summary>Plays named clips one after another, without states.</summary>
public sealed class ClipPlayer : Component
{
    [Template] public string Clips { get; set; } = "";

    /// <summary>The clip that <see cref="Play()"/> starts, and that starts by itself if <see cref="Auto"/> is set.</summary>
    [Template] public string First { get; set; } = "";
    [Template] public bool Auto { get; set; } = true;

    public IReadOnlyList<string> Names => [];
    public string Playing { get; private set; } = "";
    public bool IsPlaying => Playing != "";
    public float Speed { get; set; } = 1;

    /// <summary>Seconds into the present clip.</summary>
    public float Time { get; set; }

    public void Play() => Play(First);
    public void Play(string name) { }
    public void Queue(string name) { }
    public void Stop() { }

    /// <summary>Shows the pose at the present time at once.</summary>
    public void Sample() { }
}
