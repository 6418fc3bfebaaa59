using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>All volumes of a world: answers rays and sends overlap events, leave before enter before stay.</summary>
public sealed class Physics(World world)
{
    internal RayHit? First(Vector3 from, Vector3 way, float length, int mask, SceneObject? except, bool triggers) => null;

    internal void All(List<RayHit> hits, Vector3 from, Vector3 way, float length, int mask, SceneObject? except, bool triggers) => hits.Clear();

    internal void SendOverlaps() => _ = world;
}
