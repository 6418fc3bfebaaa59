namespace FiveLanes.Engine;

/// <summary>Keys that click its object, while a pointer could.</summary>
public sealed class Shortcut : Component
{
    [Template] public Key[] Keys { get; set; } = [];

    protected internal override void Update()
    {
        if (Array.Exists(Keys, Object.World.Keys.IsPressed)) Object.World.Canvases.Click(Object);
    }
}
