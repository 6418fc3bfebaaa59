namespace FiveLanes.Game;

/// <summary>Signs, indices, angles and curves.</summary>
public static partial class MathLib
{
    /// <summary>Both 1 or both -1.</summary>
    public static bool SameSign(int lhp, int rhp) => lhp * rhp == 1;

    /// <summary>0 for values near 0.</summary>
    public static int Sign(float val) => val >= 0.01f ? 1 : val <= -0.01f ? -1 : 0;

    public static float Parabola_Default_UP(float xVal) => xVal * xVal;

    /// <summary>Isn't limited to 0 to 1.</summary>
    public static float Lerp(float from, float to, float factor) => to * factor + (1 - factor) * from;

    public static int ClampIndex(int val, int max) => val < 0 ? 0 : val < max ? val : max - 1;

    /// <summary>Goes round: -1 is the last of max.</summary>
    public static int RepeatIndex(int val, int max) => max < 1 ? 0 : (val % max + max) % max;

    public static float Wrap01(float val) => val - MathF.Floor(val);

    /// <summary>Degrees to the right of forward, seen from above, 0 to 360.</summary>
    public static float PosAngleofVector(Vector3 v) => MathF.Atan2(v.X, v.Z) * 57.3f is var angle && angle < 0 ? angle + 360 : angle;

    /// <summary>0 to 360 becomes -180 to 180.</summary>
    public static float ClampAngle(float angle) => angle > 180 ? angle - 360 : angle;

    /// <summary>Degrees from -180 to 180.</summary>
    public static float WrapAngle(float angle)
    {
        while (angle > 180) angle -= 360;
        while (angle < -180) angle += 360;
        return angle;
    }

    /// <summary>Turns the shorter way round, by at most maxAngle degrees.</summary>
    public static float RotateTowards(float from, float to, float maxAngle) =>
        from + (WrapAngle(to - from) is var way && MathF.Abs(way) > maxAngle ? maxAngle * MathF.Sign(way) : way);

    /// <summary>
    /// A smooth curve through four points or more: t 0 is the second point, t 1 the last but one. The first and the last only
    /// shape it.
    /// </summary>
    public static Vector3 Interp(ReadOnlySpan<Vector3> points, float t)
    {
        var sections = points.Length - 3;
        var i = Math.Min((int)(t * sections), sections - 1);
        var u = t * sections - i;
        Vector3 a = points[i], b = points[i + 1], c = points[i + 2], d = points[i + 3];
        return 0.5f * ((-a + 3 * b - 3 * c + d) * (u * u * u) + (2 * a - 5 * b + 4 * c - d) * (u * u) + (-a + c) * u + 2 * b);
    }

    public static Vector3 Interp(IEnumerable<WayPoint> points, float t) => Interp([.. points.Select(point => point.Pos)], t);
}
