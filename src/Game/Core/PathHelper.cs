namespace FiveLanes.Game;

public static class PathHelper
{
    /// <summary>The path with one more point at each end, as <see cref="MathLib.Interp"/> needs them. Equal ends close it.</summary>
    public static Vector3[] PathControlPointGenerator(Vector3[] path) => path[0] == path[^1]
        ? [path[^2], .. path, path[1]]
        : [2 * path[0] - path[1], .. path, 2 * path[^1] - path[^2]];

    /// <summary>Length of the curve through these points.</summary>
    public static float PathLength(Vector3[] pathPoints)
    {
        var samples = pathPoints.Length * 20;
        var length = 0f;
        var last = MathLib.Interp(pathPoints, 0);
        for (var i = 1; i <= samples; i++)
        {
            var next = MathLib.Interp(pathPoints, (float)i / samples);
            length += Vector3.Distance(last, next);
            last = next;
        }
        return length;
    }

    /// <summary>Gives each point its time of arrival; every section takes the same time, however long it is.</summary>
    public static List<WayPoint> CalculateWayPoint(List<WayPoint> list, float speed)
    {
        var length = 0f;
        for (var i = 1; i < list.Count; i++) length += Vector3.Distance(list[i - 1].Pos, list[i].Pos);
        for (var i = 0; i < list.Count; i++) list[i].pTime = length / speed * i / (list.Count - 1);
        return list;
    }
}
