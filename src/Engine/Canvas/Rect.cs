using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>
/// The area of a page's element, in units of a 1280 × 720 page. Anchors are shares of the parent's area, (0, 0) lower left;
/// the size is added to a stretched parent's.
/// </summary>
public sealed class Rect : Component
{
    /// <summary>"x y" or "x0 y0 x1 y1".</summary>
    [Template] public float[] Anchor
    {
        get => [AnchorMin.X, AnchorMin.Y, AnchorMax.X, AnchorMax.Y];
        set => (AnchorMin, AnchorMax) = (new(value[0], value[1]), value.Length > 2 ? new(value[2], value[3]) : new(value[0], value[1]));
    }

    public Vector2 AnchorMin { get; set; } = new(0.5f);
    public Vector2 AnchorMax { get; set; } = new(0.5f);
    [Template] public Vector2 Pivot { get; set; } = new(0.5f);

    /// <summary>The pivot's place, right and up from the anchor.</summary>
    [Template] public Vector2 Pos { get; set; }

    [Template] public Vector2 Size { get; set; } = new(100);

    /// <summary>Degrees, +left as seen. Kept in the object's own turn, like the scale.</summary>
    [Template] public float Turn { get => Object.LocalEuler.Z; set => Object.LocalEuler = Object.LocalEuler with { Z = value }; }

    [Template] public Vector3 Scale { get => Object.LocalScale; set => Object.LocalScale = value; }

    /// <summary>Width and height as laid out now.</summary>
    public Vector2 Area => Size;
}
