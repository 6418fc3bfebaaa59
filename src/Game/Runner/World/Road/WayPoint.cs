namespace FiveLanes.Game;

/// <summary>A point of a car's path.</summary>
public sealed class WayPoint(Vector3 pos)
{
    public int pID;
    public Vector3 Pos = pos, Fwd;
    public Quaternion Rot = Quaternion.Identity;

    /// <summary>Seconds from the start of the path.</summary>
    public float pTime;

    /// <summary>The direction from one to the other, of length 1; zero between equal places.</summary>
    public static Vector3 GetVector(WayPoint from, WayPoint to) =>
        from.Pos == to.Pos ? Vector3.Zero : Vector3.Normalize(to.Pos - from.Pos);

    public static Vector3 CalCombineVector(Vector3[]? vectorArr) => vectorArr?.Aggregate(Vector3.Zero, Vector3.Add) ?? Vector3.Zero;
}
