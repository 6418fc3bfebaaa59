namespace FiveLanes.Game;

/// <summary>Shows the pictures a second over all pages, with what is known of the device.</summary>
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
