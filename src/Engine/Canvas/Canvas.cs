namespace FiveLanes.Engine;

/// <summary>Draws the elements below its object, in the order of the tree, as one piece of the queue of pages.</summary>
public sealed class Canvas : Flat
{
    readonly Quads quads = new();

    protected internal override Quads Draw(Camera eye) => quads;
}

/// <summary>All canvases of a world: layout, and who gets the pointer.</summary>
public sealed class Canvases(World world)
{
    internal void Point() => _ = world;
    internal void Layout() { }

    /// <summary>Lays everything out at once, for code that must know sizes in the same tick.</summary>
    public void LayoutNow() { }
}
