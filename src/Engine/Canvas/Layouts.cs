using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>Sets its active children in rows or columns and closes up around hidden ones.</summary>
public sealed class Grid : Component
{
    [Template] public Vector2 Cell { get; set; } = new(100);
    [Template] public Vector2 Spacing { get; set; }

    /// <summary>Left, top, right, bottom.</summary>
    [Template] public Vector4 Padding { get; set; }

    [Template] public int Columns { get; set; }
    [Template] public int Rows { get; set; }
    [Template] public Align Align { get; set; } = Align.Left;
}

/// <summary>Cuts off what its children draw outside its area, and their pointer too.</summary>
public sealed class Clip : Component;

/// <summary>Opacity of everything below, and whether it takes the pointer.</summary>
public sealed class Fader : Component
{
    [Template] public float Alpha { get; set; } = 1;
    [Template] public bool TakesPointer { get; set; } = true;
}

/// <summary>Moves its content by drag and wheel, with a little run-out.</summary>
public sealed class ScrollView : Component
{
    [Template] public SceneObject? Content { get; set; }
    [Template] public bool Horizontal { get; set; }
    [Template] public bool Vertical { get; set; } = true;

    /// <summary>0 left or bottom, 1 right or top.</summary>
    public Vector2 Position { get; set; }

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    public event Action<Vector2>? Scrolled;

    internal void Tell() => Scrolled?.Invoke(Position);
}

/// <summary>A line of text that the player types.</summary>
public sealed class InputField : Component
{
    /// <summary>Shows what was typed.</summary>
    [Template] public Label? Text { get; set; }
    [Template] public int MaxLength { get; set; }
    public string Value { get; set; } = "";
    public event Action<string>? Changed;

    internal void Tell() => Changed?.Invoke(Value);
}

/// <summary>A value between two ends, shown by a filled picture and a handle.</summary>
public sealed class Slider : Component
{
    [Template] public Picture? Bar { get; set; }
    [Template] public Rect? Handle { get; set; }
    [Template] public float Min { get; set; }
    [Template] public float Max { get; set; } = 1;
    [Template] public float Value { get; set; }
    public event Action<float>? Changed;

    internal void Tell() => Changed?.Invoke(Value);
}
