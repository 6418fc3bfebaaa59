using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>An upright capsule that is moved by displacements. Only ground stops it, and only vertically.</summary>
public sealed class Mover : Component
{
    /// <summary>Layer of all ground.</summary>
    public const int Ground = 13;

    [Template] public Vector3 Centre { get; set; } = new(0, 1, 0);
    [Template] public float Height { get; set; } = 2;
    [Template] public float Radius { get; set; } = 0.5f;

    /// <summary>True displacement of the last step, per second; exactly 0 at rest.</summary>
    public Vector3 Velocity { get; private set; }

    public void Move(Vector3 displacement) => Object.Position += displacement;
}
