namespace FiveLanes.Game;

// The way through bends, from point to point.
public abstract partial class SEHCharacter
{
    /// <summary>Seconds before a point of a bend at which the racer heads for the next one.</summary>
    const float PointLead = 0.05f;

    /// <summary>After a lane change in a bend the racer heads for the point this many after the nearest.</summary>
    const int PointsAhead = 3;

    // One path for each lane, and the one that is followed
    readonly List<Vector3>[] lanePaths = [[], [], [], [], []];
    readonly List<Vector3> path = [];
    List<PointClass>? bend;
    int roadPoint, curveLane, curveSide, bendsDone;
    float pointTime, pathLength, bendShare;

    /// <summary>In a bend.</summary>
    public bool pIsRoadPoint { get; private set; }

    /// <summary>Number of bends it has driven through, with the fraction of the present one.</summary>
    public float pBends => bendsDone + bendShare;

    /// <summary>
    /// Enters a bend on the path that begins nearest to the racer. Right behind another one it begins before that has ended.
    /// </summary>
    public void SetRoadPoint(List<PointClass>? _lstPointClass)
    {
        if (_lstPointClass == null || _lstPointClass == bend) return;
        var nearest = _lstPointClass.Where(lane => lane.ListV3.Count > 0).MinBy(lane => Vector3.Distance(lane.ListV3[0], Object.Position));
        if (nearest == null) return;
        if (pIsRoadPoint) LeaveBend();
        bend = _lstPointClass;
        foreach (var points in lanePaths) points.Clear();
        foreach (var lane in _lstPointClass)
            if (LaneOf(lane) is { } id) lanePaths[id].AddRange(lane.ListV3);
        Follow(nearest.ListV3);
        curveLane = LaneOf(nearest) ?? curveLane;
        curveSide = nearest.MarkDegree < 0 ? -1 : 1;
        StartRoadPoint(curveSide < 0);
        if (IsChangingLane && lanePaths[pCurRoadPosID].Count > 0)
        {
            // The path of the new lane leads there; a sideways step would go on beyond it.
            across = new(curveLane = pCurRoadPosID);
            Follow(lanePaths[curveLane]);
            roadPoint = PointsAhead;
        }

        // Paths know their lane from the middle, -2 to 2.
        static int? LaneOf(PointClass path) => path.MarkPath is >= -2 and <= 2 ? path.MarkPath + 2 : null;
    }

    void LeaveBend()
    {
        (pIsRoadPoint, bend) = (false, null);
        bendsDone++;
        bendShare = 0;
    }

    void Follow(List<Vector3> points)
    {
        path.Clear();
        path.AddRange(points);
        pathLength = 1; // never 0, not even for a single point
        for (var i = 1; i < path.Count; i++) pathLength += Vector3.Distance(path[i - 1], path[i]);
    }

    protected virtual void StartRoadPoint(bool _dirLeft)
    {
        // Nobody looks for the ground in a bend, which has no edges.
        pIsRoadPoint = isOverGround = true;
        roadPoint = 0;
        pointTime = offLane = 0;
    }

    void RoadPointLogic()
    {
        if (!pIsRoadPoint || IsChangingLane) return;
        roadPoint = Math.Min(roadPoint, path.Count - 1);
        var way = path[roadPoint] - Object.Position;
        way.Y = 0;
        if (way != default) m_slopeRot = Turn.Towards(way);
        pointTime += StepTime;
        var speed = m_curVelocity.Z * Clock.StepsPerSecond;
        if (speed <= 0 || pointTime < way.Length() / speed - PointLead) return;
        pointTime = 0;
        if (++roadPoint >= path.Count) EndRoadPoint();
    }

    /// <summary>Goes on along the path of the neighbouring lane.</summary>
    void TakePath(int lane)
    {
        curveLane = Math.Clamp(lane, 0, lanePaths.Length - 1);
        if (lane == curveLane && lanePaths[lane].Count > 0) Follow(lanePaths[lane]);
        var nearest = 0;
        for (var i = 1; i < path.Count; i++)
            if (Vector3.DistanceSquared(path[i], Object.Position) < Vector3.DistanceSquared(path[nearest], Object.Position)) nearest = i;
        roadPoint = nearest + PointsAhead;
    }

    protected virtual void EndRoadPoint()
    {
        LeaveBend();
        var euler = Object.Euler;
        Object.Euler = euler with { Y = MathF.Round(euler.Y / 90) * 90 };
        m_slopeRot = Object.Rotation;
        straightening = true;
        SetRoadPosID(curveLane);
        offLane = Vector3.Dot(path[^1] - Object.Position, Object.Right);
    }
}
