namespace FiveLanes.Engine;

/// <summary>Plays named clips one after another, without states.</summary>
public sealed class ClipPlayer : Component
{
    readonly Queue<string> queue = [];
    string clips = "";
    Puppet? puppet;
    Puppet.Part? part;

    /// <summary>Model files whose clips it knows, with blanks between.</summary>
    [Template]
    public string Clips
    {
        get => clips;
        set => (clips, puppet) = (value, null);
    }

    /// <summary>The clip that <see cref="Play()"/> starts, and that starts by itself if <see cref="Auto"/> is set.</summary>
    [Template] public string First { get; set; } = "";
    [Template] public bool Auto { get; set; } = true;

    public IEnumerable<string> Names => Figure.Parts.Keys;
    public string Playing => part?.Clip.Name ?? "";
    public bool IsPlaying => part != null;
    public float Speed { get; set; } = 1;

    /// <summary>Seconds into the present clip.</summary>
    public float Time { get; set; }

    Puppet Figure => puppet ??= new(Object, Clips);

    public void Play() => Play(First);

    public void Play(string name)
    {
        queue.Clear();
        Start(name);
    }

    /// <summary>Plays it when the present clip and those before it have ended.</summary>
    public void Queue(string name)
    {
        if (IsPlaying) queue.Enqueue(name);
        else Start(name);
    }

    public void Stop()
    {
        part = null;
        queue.Clear();
    }

    /// <summary>Shows the pose at the present time at once.</summary>
    public void Sample()
    {
        if (part == null) return;
        Figure.Hold(part, 0);
        Show(0);
    }

    void Show(float delta) => Figure.Show(part!, part!.Clip.Loops && part.Clip.Length > 0 ? Time % part.Clip.Length : Time, delta);

    protected internal override void OnEnabled()
    {
        puppet?.IsPosed = false; // it comes as new
        if (Auto && First != "") Play();
    }

    protected internal override void Animate()
    {
        if (part == null) return;
        var delta = Object.World.Clock.Delta * Speed;
        Time += delta;
        Show(delta);
        if (Time < part.Clip.Length || (part.Clip.Loops && queue.Count == 0)) return;
        part = null;
        if (queue.TryDequeue(out var next)) Start(next);
    }

    void Start(string name)
    {
        Time = 0;
        if (Figure.Parts.TryGetValue(name, out part)) Figure.Hold(part, Puppet.Fade);
        else Log.Warning($"{Object.Path} has no clip \"{name}\"");
    }
}
