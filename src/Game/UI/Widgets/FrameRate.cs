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

/// <summary>Writes them into a text.</summary>
public sealed class UIFps : FrameRate
{
    public Label? guiText;
    public float updateInterval = 0.5f;

    protected override float Interval => updateInterval;

    protected override void OnStart()
    {
        base.OnStart();
        Enabled = guiText != null;
    }

    /// <summary>Slow motion counts as slow.</summary>
    protected override void Show(float rate) => guiText!.Text = $"{rate * TimeManager.timeScale:f2}";
}

/// <summary>Shows them over all pages, with what is known of the device.</summary>
public sealed class ShowFPS : FrameRate
{
    public float f_UpdateInterval = 0.5f;

    Label? screen;

    protected override float Interval => f_UpdateInterval;

    protected override void OnStart()
    {
        base.OnStart();
        screen = ErrorOutLog.MakeScreen(nameof(ShowFPS));
        Show(0);
    }

    protected override void OnDestroyed() => screen?.Object.Destroy();

    protected override void Show(float rate)
    {
        if (screen == null) return;
        var device = World.Current.Device;
        var (width, height) = device.Screen();
        screen.Text = $"""
            分辨率:{width} {height} FPS:{rate:f2} Quality:{device.Quality}  核心数:{Environment.ProcessorCount}
            CPU:{device.Processor}
            MB 内存:{GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20}     MB 显存):{device.GraphicsMemory}
            显卡型号:{device.Graphics}
            质量:{QualityHelper.Instance.pCurrentQuality}
            """;
    }
}
