namespace FiveLanes.Engine;

public enum Align { Center, Left, Right }

/// <summary>Text in the game's one font, with marks like &lt;color=#FFCF24&gt;…&lt;/color&gt;.</summary>
public sealed class Label : Graphic
{
    public Label() => TakesPointer = false;

    [Template] public string Text { get; set; } = "";
    [Template] public float Size { get; set; } = 28;

    /// <summary>Outline; clear: none.</summary>
    [Template] public Color Edge { get; set; } = Engine.Color.Clear;

    [Template] public Align Align { get; set; }

    /// <summary>Wraps beyond it; 0: never.</summary>
    [Template] public float Width { get; set; }
}
