namespace FiveLanes.Engine;

/// <summary>Keys that click its object, while a pointer could.</summary>
public sealed class Shortcut : Component
{
    [Template] public Key[] Keys { get; set; } = [];

    protected internal override void Update()
    {
        foreach (var key in Keys)
            if (Object.World.Keys.IsPressed(key))
            {
                Object.World.Canvases.Click(Object);
                return;
            }
    }
}
