using System.Numerics;

namespace FiveLanes.Engine;

public readonly record struct RayHit(Volume Volume, Vector3 Point, Vector3 Normal, float Distance)
{
    public SceneObject Object => Volume.Object;
}

/// <summary>
/// Looks along a line. Hits triggers too, pieces placed in this very tick, and never what lies at or below
/// <c>except</c>, nor a volume that the ray starts in.
/// </summary>
public static class Rays
{
    public const int AllLayers = -1;

    /// <summary>The nearest hit.</summary>
    public static RayHit? First(Vector3 from, Vector3 way, float length, int mask = AllLayers, SceneObject? except = null, bool triggers = true) =>
        World.Current.Physics.First(from, way, length, mask, except, triggers);

    /// <summary>Fills the list with all hits, nearest first.</summary>
    public static void All(List<RayHit> hits, Vector3 from, Vector3 way, float length, int mask = AllLayers, SceneObject? except = null, bool triggers = true) =>
        World.Current.Physics.All(hits, from, way, length, mask, except, triggers);
}
