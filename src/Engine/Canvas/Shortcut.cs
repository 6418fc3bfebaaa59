namespace FiveLanes.Engine;

/// <summary>Keys that click its object, while a pointer could do so. The key press that made it appear doesn't count.</summary>
public sealed class Shortcut : Component
{
    long cameIn;
    bool due;

    [Template] public Key[] Keys { get; set; } = [];

    /// <summary>Seconds that it is seen before a key clicks it; an earlier press waits. For pages that come while somebody hammers on a key.</summary>
    [Template] public float Delay { get; set; }

    /// <summary>Also clicks it as soon as the window is in the background.</summary>
    [Template] public bool WhenLeft { get; set; }

    protected internal override void OnEnabled() => (cameIn, due) = (Object.World.Clock.Ticks, false);

    protected internal override void Update()
    {
        if (WhenLeft && !Object.World.HasFocus) Object.World.Canvases.Click(Object);
        var seen = Object.World.Clock.Ticks - cameIn;
        foreach (var key in Keys) due |= Object.World.Keys.IsPressed(key) && seen > 0;
        if (!due || seen < Delay * Clock.TicksPerSecond) return;
        due = false;
        Object.World.Canvases.Click(Object);
    }
}
