namespace FiveLanes.Engine;

/// <summary>Keys that click its object, while a pointer could do so. The key press that made it appear doesn't count.</summary>
public sealed class Shortcut : Component
{
    long cameIn;

    [Template] public Key[] Keys { get; set; } = [];

    /// <summary>Also clicks it as soon as the window is in the background.</summary>
    [Template] public bool WhenLeft { get; set; }

    protected internal override void OnEnabled() => cameIn = Object.World.Clock.Ticks;

    protected internal override void Update()
    {
        if (WhenLeft && !Object.World.HasFocus) Object.World.Canvases.Click(Object);
        foreach (var key in Keys)
            if (Object.World.Keys.IsPressed(key) && Object.World.Clock.Ticks > cameIn)
            {
                Object.World.Canvases.Click(Object);
                return;
            }
    }
}
