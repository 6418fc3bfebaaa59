namespace FiveLanes.Game;

/// <summary>A point of a car's path.</summary>
public sealed class WayPoint(Vector3 pos)
{
    public int pID;
    public Vector3 Pos = pos, Fwd;
    public Quaternion Rot = Quaternion.Identity;

    /// <summary>Seconds from the start of the path.</summary>
    public float pTime;
}
