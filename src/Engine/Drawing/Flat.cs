namespace FiveLanes.Engine;

/// <summary>
/// What has a place in the one order of pages: by layer, then by number; at equal numbers a canvas comes before models and
/// particles.
/// </summary>
public interface ISorted
{
    int SortingLayer { get; set; }
    int SortingOrder { get; set; }
}

/// <summary>Something seen that consists of flat pictures: a canvas or particles.</summary>
public abstract class Flat : Component, ISorted
{
    [Template] public int SortingLayer { get; set; }
    [Template] public int SortingOrder { get; set; }

    /// <summary>Called for each camera that sees the object's layer. What stays the same may be returned again unchanged.</summary>
    protected internal abstract Quads Draw(Camera eye);
}
