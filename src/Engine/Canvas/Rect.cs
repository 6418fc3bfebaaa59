using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>
/// The area of a page's element, in units of a 1280 × 720 page. Anchors are shares of the parent's area, (0, 0) lower left;
/// the size is added to a stretched parent's.
/// </summary>
/// <remarks>
/// The object itself keeps the place: its LocalPosition tells it from the parent's pivot, <see cref="Pos"/> from the anchor, and
/// either may be set at any time. When the parent's area changes, Pos stays and LocalPosition follows.
/// </remarks>
public sealed class Rect : PagePart
{
    /// <summary>Of every whole page, whatever the window.</summary>
    public static readonly Vector2 Page = new(1280, 720);
    internal static readonly Vector2 Middle = new(0.5f);

    /// <summary>From the parent's pivot to the anchor, as it is part of the object's place now.</summary>
    Vector2 anchor;

    /// <summary>"x y" or "x0 y0 x1 y1".</summary>
    [Template]
    public float[] Anchor
    {
        get => [AnchorMin.X, AnchorMin.Y, AnchorMax.X, AnchorMax.Y];
        set
        {
            if (value.Length is not (2 or 4)) throw new FormatException("an anchor is 2 or 4 numbers");
            (AnchorMin, AnchorMax) = (new(value[0], value[1]), new(value[^2], value[^1]));
        }
    }

    public Vector2 AnchorMin { get; set => Set(ref field, value); } = Middle;
    public Vector2 AnchorMax { get; set => Set(ref field, value); } = Middle;
    [Template] public Vector2 Pivot { get; set => Set(ref field, value); } = Middle;

    /// <summary>The pivot's place, right and up from the anchor.</summary>
    [Template]
    public Vector2 Pos
    {
        get => new Vector2(Object.LocalPosition.X, Object.LocalPosition.Y) - anchor;
        set => Object.LocalPosition = new(anchor + value, Object.LocalPosition.Z);
    }

    [Template] public Vector2 Size { get; set => Set(ref field, value); }

    /// <summary>Degrees, +left as seen. Kept in the object's own turn, like the scale.</summary>
    [Template] public float Turn { get => Object.LocalEuler.Z; set => Object.LocalEuler = Object.LocalEuler with { Z = value }; }

    [Template] public Vector3 Scale { get => Object.LocalScale; set => Object.LocalScale = value; }

    /// <summary>Width and height with the parent's share.</summary>
    public Vector2 Area => AreaIn(Above?.Area ?? Page);

    /// <summary>Lower left corner from the pivot.</summary>
    public Vector2 Min => -Pivot * Area;

    /// <summary>Upper right corner from the pivot.</summary>
    public Vector2 Max => (Vector2.One - Pivot) * Area;

    Rect? Above => Object.Parent?.Get<Rect>();

    internal Vector2 AreaIn(Vector2 parent) => parent * (AnchorMax - AnchorMin) + Size;

    /// <summary>What lies under a point of the screen, from the pivot; null for an area seen from its edge.</summary>
    public Vector2? PointFromScreen(Vector2 point) => Object.World.Canvases.Look(point).Meet(Object.Matrix);

    internal bool Contains(in Sight sight)
    {
        if (sight.Meet(Object.Matrix) is not { } point) return false;
        Vector2 min = Min, max = Max;
        return point.X >= min.X && point.Y >= min.Y && point.X <= max.X && point.Y <= max.Y;
    }

    /// <summary>Brings the object's place in line with its parent's area.</summary>
    internal void Place()
    {
        var above = Above;
        Place(above?.Area ?? Page, above?.Pivot ?? Middle);
    }

    internal void Place(Vector2 area, Vector2 pivot)
    {
        var now = area * (AnchorMin + (AnchorMax - AnchorMin) * Pivot - pivot);
        if (now == anchor) return;
        Object.LocalPosition += new Vector3(now - anchor, 0);
        anchor = now;
    }

    protected internal override void OnEnabled() => Place();
}

/// <summary>A straight look into a page.</summary>
readonly record struct Sight(Vector3 From, Vector3 Way)
{
    /// <summary>Where it meets the plane of an element, in the element's own units.</summary>
    public Vector2? Meet(in Matrix4x4 matrix)
    {
        Vector3 x = new(matrix.M11, matrix.M12, matrix.M13), y = new(matrix.M21, matrix.M22, matrix.M23), front = Vector3.Cross(x, y);
        var slope = Vector3.Dot(front, Way);
        if (slope == 0) return null;
        var point = From + Way * (Vector3.Dot(front, matrix.Translation - From) / slope) - matrix.Translation;
        return new(Vector3.Dot(point, x) / x.LengthSquared(), Vector3.Dot(point, y) / y.LengthSquared());
    }
}
