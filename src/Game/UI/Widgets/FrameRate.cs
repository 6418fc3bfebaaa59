namespace FiveLanes.Game;

/// <summary>Measures pictures a second, twice a second.</summary>
public abstract class FrameRate : Component
{
    const float Interval = 0.5f;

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

    protected override void OnStart()
    {
        base.OnStart();
        Enabled = guiText != null;
    }

    protected override void Show(float rate) => guiText!.Text = $"{rate:f2}";
}

/// <summary>Shows them over all pages, with what is known of the device.</summary>
public sealed class ShowFPS : FrameRate
{
    Label? screen;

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
        screen.Text = $"分辨率:{Rect.Page.X} {Rect.Page.Y} FPS:{rate:f2}  核心数:{Environment.ProcessorCount}"
            + $"\nMB 内存:{GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20}\n质量:{QualityHelper.Instance.pCurrentQuality}";
    }
}
