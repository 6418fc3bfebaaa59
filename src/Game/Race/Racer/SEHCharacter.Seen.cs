namespace FiveLanes.Game;

// What one sees of a racer moves more evenly than it drives.
public abstract partial class SEHCharacter
{
    /// <summary>Where a bend begins, in pieces of its path from the middle of the first one: that starts a piece behind the gate.</summary>
    const float BeforePath = -1.5f;

    /// <summary>Degrees by which the nose comes down in a step of a leap.</summary>
    const float NoseFall = 0.7f;

    /// <summary>How far to the right of where it drives it is seen.</summary>
    protected float aside;

    /// <summary>How far from its middle the model touches the road when it leans over.</summary>
    float stance;

    /// <summary>Pitch.</summary>
    float nose;

    /// <summary>Carries models and effects, and the camera turns with it.</summary>
    public SceneObject Seen { get; private set; } = null!;

    void PlaceSeen()
    {
        // Who leans over stands on that side; turned about the middle, it would sink into the road.
        var lean = pModelObj == null ? 0 : Vector3.Transform(Vector3.UnitX, pModelObj.LocalRotation).Y;
        Seen.LocalPosition = new(aside, stance * MathF.Abs(lean), 0);

        var pitch = MathF.IEEERemainder(Object.Euler.X, 360);
        nose = m_bIsInSky || IsLeaping ? nose - Math.Clamp(nose, -NoseFall, NoseFall) : pitch;
        Seen.LocalEuler = new(nose - pitch, TurnInBend(), 0);
    }

    /// <summary>
    /// A racer heads from one point straight for the next, and after a lane change it turns all at once. What is seen of it turns evenly, as
    /// the road does.
    /// </summary>
    float TurnInBend()
    {
        var turn = 0f;
        for (var i = 2; pIsRoadPoint && i < path.Count; i++)
        {
            // From the middle of one piece of the path to that of the next
            var (piece, next) = (path[i - 1] - path[i - 2], path[i] - path[i - 1]);
            var done = Vector3.Dot(Object.Position - (path[i - 2] + path[i - 1]) / 2, piece);
            var left = Vector3.Dot((path[i - 1] + path[i]) / 2 - Object.Position, next);
            var share = done + left > 0 ? Math.Clamp(done / (done + left), BeforePath, 1) : 1;
            var way = Vector3.Lerp(piece, next, share);
            turn = float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)) - Object.Euler.Y;
            if (left > 0) break;
        }
        return turn;
    }

    static float FindStance(SceneObject model)
    {
        var slope = MathF.Tan(float.DegreesToRadians(CurveRoll));
        var corners =
            from view in model.GetAllBelow<MeshView>()
            where view.Object.Name != "Shadow"
            from corner in view.Meshes.SelectMany(mesh => mesh.Vertices)
            select model.PointFromWorld(view.Object.PointToWorld(corner.Place));
        return corners.DefaultIfEmpty().Max(corner => MathF.Abs(corner.X) - corner.Y / slope);
    }
}
