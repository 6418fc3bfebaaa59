namespace FiveLanes.Game;

/// <summary>A <see cref="UMovie"/> that runs in a pause, too.</summary>
public sealed class UIMovie : UMovie
{
    protected override float FrameTime => TimeManager.unscaledDeltaTime;
}
