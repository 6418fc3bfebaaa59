using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>The space that a camera sees, as six planes that look inwards.</summary>
readonly struct Frustum
{
    readonly Plane left, right, lower, upper, near, far;

    /// <param name="view">From the world to the screen, depth 0 to 1.</param>
    public Frustum(in Matrix4x4 view)
    {
        var m = Matrix4x4.Transpose(view);
        Vector4 x = m.GetRow(0), y = m.GetRow(1), z = m.GetRow(2), w = m.GetRow(3);
        (left, right, lower, upper) = (Make(w + x), Make(w - x), Make(w + y), Make(w - y));
        (near, far) = (Make(z), Make(w - z));
        static Plane Make(Vector4 sides) => Plane.Normalize(new(sides));
    }

    public bool Touches(Vector3 middle, float radius) =>
        Plane.DotCoordinate(left, middle) > -radius && Plane.DotCoordinate(right, middle) > -radius
        && Plane.DotCoordinate(lower, middle) > -radius && Plane.DotCoordinate(upper, middle) > -radius
        && Plane.DotCoordinate(near, middle) > -radius && Plane.DotCoordinate(far, middle) > -radius;
}
