namespace FiveLanes.Engine;

/// <summary>All sources of a world, and the device that makes them heard.</summary>
public sealed class Sounds(World world)
{
    internal void Update() => _ = world;
}
