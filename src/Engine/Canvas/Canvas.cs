namespace FiveLanes.Engine;

/// <summary>Draws the elements below its object, in the order of the tree, as one piece of the queue of pages.</summary>
public sealed class Canvas : Component
{
    /// <summary>Layer, then number; at equal numbers a canvas comes before particles and models.</summary>
    [Template] public int SortingLayer { get; set; }
    [Template] public int SortingOrder { get; set; }
}

/// <summary>All canvases of a world: layout, and who gets the pointer.</summary>
public sealed class Canvases(World world)
{
    internal void Point() => _ = world;
    internal void Layout() { }

    /// <summary>Lays everything out at once, for code that must know sizes in the same tick.</summary>
    public void LayoutNow() { }
}
