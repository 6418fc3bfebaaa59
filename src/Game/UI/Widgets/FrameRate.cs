namespace FiveLanes.Game;

/// <summary>Measures pictures a second.</summary>
public abstract class FrameRate : Component
{
    /// <summary>Seconds between two measurements.</summary>
    protected abstract float Interval { get; }

    float since;
    long pictures;

    protected override void OnStart() => Begin();

    void Begin() => (since, pictures) = (TimeManager.realtimeSinceStartup, World.Current.Pictures);

    protected override void Update()
    {
        var time = TimeManager.realtimeSinceStartup - since;
        if (time <= Interval) return;
        Show((World.Current.Pictures - pictures) / time);
        Begin();
    }

    protected abstract void Show(float rate);
}
