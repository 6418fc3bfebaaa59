using System.Numerics;

namespace FiveLanes.Engine;

public enum Shape { Box, Sphere, Capsule }

/// <summary>A space that rays hit and that reports overlaps to the components of its own object. Nothing is pushed.</summary>
public sealed class Volume : Component
{
    Shape shape;
    Vector3 size = Vector3.One, at;

    [Template] public Shape Shape { get => shape; set { shape = value; Stir(); } }

    /// <summary>Box: edges. Sphere: diameter, first number. Capsule: diameter, height with caps.</summary>
    [Template] public Vector3 Size { get => size; set { size = value; Stir(); } }

    /// <summary>The middle, from the object's place.</summary>
    [Template] public Vector3 At { get => at; set { at = value; Stir(); } }

    /// <summary>Reports overlaps and is no ground; rays hit it unless told otherwise.</summary>
    [Template] public bool Trigger { get; set; }

    /// <summary>Place in the world, as of the last look.</summary>
    internal Solid Solid;

    /// <summary>A new number each time it is switched on, so that earlier overlaps don't count any more.</summary>
    internal int Number;

    /// <summary>Index in <see cref="Places"/>.</summary>
    internal int Slot;

    /// <summary>Moved since physics last looked, and since the last overlap events.</summary>
    internal bool Moved, Stirred;

    internal Solid Measure() => new(Object, shape, size, at);

    protected internal override void OnEnabled() => Object.World.Physics.Add(this);
    protected internal override void OnDisabled() => Object.World.Physics.Remove(this);

    void Stir()
    {
        if (Running) Object.World.Physics.Stir(this);
    }
}
