namespace FiveLanes.Engine;

/// <summary>
/// What has a place in the one order of pages: by layer, then by number; at equal numbers a canvas comes before models and
/// particles. Both count from the canvas above, so that everything on a page goes along with it: -1 lies behind the page.
/// </summary>
public interface ISorted
{
    int SortingLayer { get; set; }
    int SortingOrder { get; set; }
}

static class Sorting
{
    /// <summary>The thing's place in the whole order. On a page int.MaxValue becomes more than an int holds.</summary>
    public static (long Layer, long Order) PlaceOf(Component thing, ISorted sorted)
    {
        var (layer, order) = ((long)sorted.SortingLayer, (long)sorted.SortingOrder);
        for (var at = thing.Object.Parent; at != null; at = at.Parent)
            if (at.Get<Canvas>() is { Running: true } canvas) (layer, order) = (layer + canvas.SortingLayer, order + canvas.SortingOrder);
        return (layer, order);
    }
}

/// <summary>Something seen that consists of flat pictures: a canvas or particles.</summary>
public abstract class Flat : Component, ISorted
{
    [Template] public int SortingLayer { get; set; }
    [Template] public int SortingOrder { get; set; }

    /// <summary>Called for each camera that sees the object's layer. What stays the same may be returned again unchanged.</summary>
    protected internal abstract Quads Draw(Camera eye);
}
