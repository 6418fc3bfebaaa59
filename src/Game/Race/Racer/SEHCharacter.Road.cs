namespace FiveLanes.Game;

// Ground, jumps and rolls, and the way through bends.
public abstract partial class SEHCharacter
{
    /// <summary>The ray that finds the slope starts this high above the feet and is this long.</summary>
    const float SlopeEye = 0.5f, SlopeReach = 1;

    /// <summary>Least upward part of a slope's normal, 1 for level ground. Anything steeper is the end of a ramp.</summary>
    const float SlopeFacing = 0.7f;

    /// <summary>Farthest fall in a step, when a racer drives off an edge.</summary>
    const float MaxFall = 1.2f;

    /// <summary>A racer this far below the ground has fallen off the road.</summary>
    const float Lost = 15;

    /// <summary>How much a roll pulls a jump down.</summary>
    const float RollFall = 3.5f;

    /// <summary>Seconds before a point of a bend at which the racer heads for the next one.</summary>
    const float PointLead = 0.05f;

    /// <summary>After a lane change in a bend the racer heads for the point this many after the nearest.</summary>
    const int PointsAhead = 3;

    protected bool m_bIsGround;

    /// <summary>In the air without a jump.</summary>
    protected bool m_bIsInSky;

    bool rolling;

    /// <summary>The ground is near, so it isn't flying: driving off the side of a ramp is no jump.</summary>
    bool isOverGround;

    /// <summary>From a jump until the landing.</summary>
    protected bool IsLeaping { get; private set; }

    /// <summary>Where it last drove on a straight road, with its place across the road and the distance driven until then.</summary>
    (Vector3 Place, float Yaw, LaneChange Across, float Way)? footing;

    // The way through a bend: one path for each lane, and the one that is followed
    readonly List<Vector3>[] lanePaths = [[], [], [], [], []];
    readonly List<Vector3> path = [];
    List<PointClass>? bend;
    int roadPoint, curveLane, curveSide, bendsDone;
    float pointTime, pathLength, bendShare;

    /// <summary>In a bend.</summary>
    public bool pIsRoadPoint { get; private set; }

    /// <summary>Number of bends it has driven through, with the fraction of the present one.</summary>
    public float pBends => bendsDone + bendShare;

    /// <summary>The road under this place must stay: the racer is there, or may have to come back.</summary>
    public Vector3 pFooting => footing?.Place ?? Object.Position;

    // Ground

    void RayCheckSlope()
    {
        var eye = Object.Position + new Vector3(0, SlopeEye, 0);
        var below = Rays.First(eye, -Vector3.UnitY, SlopeReach, 1 << Mover.Ground, triggers: false);
        isOverGround = below != null;
        if (below is not { } hit || hit.Normal.Y < SlopeFacing) return;
        footing = (Object.Position, Object.Euler.Y, across, pRankingWalkDis);
        var heading = Vector3.Transform(Vector3.UnitZ, Turn.FromEuler(0, Object.Euler.Y, 0));
        m_slopeRot = Turn.OnSlope(heading, hit.Normal);
    }

    /// <summary>Called by the feet in every step.</summary>
    public void SetGround(bool _ground)
    {
        m_bIsGround = _ground;
        if (!_ground || !m_bIsInSky) return;
        m_bIsInSky = false;
        pCharacterAnim.PlayAnim(EPlayerAnimator.JumpOver, 1);
        RewriteCloseInSky();
        Object.Euler = Object.Euler with { X = 0 };
        m_slopeRot = Object.Rotation;
    }

    /// <summary>After falling off the road it starts again from where it left.</summary>
    void ComeBack()
    {
        if (footing is not { } last || Object.Position.Y > last.Place.Y - Lost) return;
        (Object.Position, Object.Euler) = (last.Place, new(0, last.Yaw, 0));
        (across, pRankingWalkDis, m_slopeRot) = (last.Across, last.Way, Object.Rotation);
        (m_curVelocity, m_curVelocityY, IsLeaping) = (default, 0, false);
        (pIsRoadPoint, bend, bendShare) = (false, null, 0);
        Revive();
    }

    void CheckInSky()
    {
        if (m_bIsInSky || m_bIsGround || isOverGround || IsLeaping || m_behaviorStatus != ESEHCharacterMotion.Run) return;
        m_bIsInSky = true;
        RewriteOpenInSky();
        pCharacterAnim.PlayAnim(EPlayerAnimator.JumpStart, 1);
    }

    protected virtual void RewriteOpenInSky() { }
    protected virtual void RewriteCloseInSky() { }

    // Jumps and rolls

    public void CallJump()
    {
        if (ReturnClick() || IsLeaping || !m_bIsGround) return;
        ResetRoll();
        pCharacterEffect.ActiveLRMoveEff(false);
        m_curVelocityY = m_characterData.fJumpUpSpeed * StepTime;
        IsLeaping = true;
        PlaySound(AudioNameDef.Leap);
    }

    void JumpLogic()
    {
        if (!IsLeaping)
        {
            m_curVelocityY = m_bIsGround ? 0 : Math.Max(m_curVelocityY - m_characterData.fNaturalDownSpeed * StepTime, -MaxFall);
            return;
        }
        if (rolling) m_curVelocityY -= RollFall * m_characterData.fJumpRollSpeed * StepTime;
        if (m_curVelocityY > 0)
        {
            m_curVelocityY -= m_characterData.fJumpDownSpeed * StepTime;
            return;
        }
        m_curVelocityY -= m_characterData.fJumpFallSpeed * StepTime;
        if (!m_bIsGround) return;
        IsLeaping = false;
        m_curVelocityY = 0;
        // With its nose up it would hop again.
        if (!pIsRoadPoint) Object.Rotation = m_slopeRot;
        RewriteLand();
        PlaySound(AudioNameDef.Game_Land);
    }

    /// <summary>Lands from a jump.</summary>
    protected virtual void RewriteLand() { }

    /// <summary>Lasts until the next jump or bump.</summary>
    public void CallRoll()
    {
        if (ReturnClick() || rolling) return;
        ResetSpeedUp();
        rolling = true;
        m_characterCollider?.SetRollStatus();
        if (!m_bIsGround) return;
        pCharacterAnim.PlayAnim(EPlayerAnimator.Roll, 1);
        PlaySound(AudioNameDef.Game_Land);
    }

    void ResetRoll()
    {
        if (!rolling) return;
        rolling = false;
        m_characterCollider?.ResetRollStatus();
    }

    // Bends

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
