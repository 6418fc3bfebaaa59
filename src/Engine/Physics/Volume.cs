using System.Numerics;

namespace FiveLanes.Engine;

public enum Shape { Box, Sphere, Capsule }

/// <summary>A space that rays hit and that reports overlaps to the components of its object. Nothing is pushed.</summary>
public sealed class Volume : Component
{
    [Template] public Shape Shape { get; set; }

    /// <summary>Box: edges. Sphere: diameter, first number. Capsule: diameter, height with caps.</summary>
    [Template] public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>The middle, from the object's place.</summary>
    [Template] public Vector3 At { get; set; }

    /// <summary>Reports overlaps and is no ground; rays hit it unless told otherwise.</summary>
    [Template] public bool Trigger { get; set; }
}
