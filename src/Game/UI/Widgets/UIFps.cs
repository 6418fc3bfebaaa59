namespace FiveLanes.Game;

/// <summary>Writes the pictures a second into a text.</summary>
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
