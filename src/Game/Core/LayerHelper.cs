namespace FiveLanes.Game;

public static class LayerHelper
{
    /// <summary>A mask of all layers but one.</summary>
    public static int CreateInclusiveMask(int layer) => ~(1 << layer);

    /// <summary>For the object and everything below.</summary>
    public static void SetLayer(SceneObject thing, int layer)
    {
        thing.Layer = layer;
        foreach (var child in thing.Children) SetLayer(child, layer);
    }

    /// <summary>The same: an object is its own place in the tree.</summary>
    public static void SetChildLayer(SceneObject child, int layer) => SetLayer(child, layer);
}
