namespace FiveLanes.Game;

/// <summary>
/// Moves a viewpoint along a smooth curve, once, from its activation on. The race's camera hangs there with its face to the back
/// (yaw 180), so the viewpoint looks away from what is to be seen.
/// </summary>
public sealed class CameraMove : Component
{
    public float seconds = 1;

    /// <summary>Places of the eye and what it looks at, relative to the parent; each at the same time after the one before.</summary>
    public Vector3[] eye = [], sees = [];

    float time;

    public bool IsOver => time >= seconds;

    /// <summary>Begins at this view instead of the first place.</summary>
    public void BeginAt(SceneObject view)
    {
        if (Object.Parent is not { } parent) return;
        var far = Vector3.Distance(eye[0], sees[0]);
        (eye, sees) = ([.. eye], [.. sees]); // the template keeps its own
        (eye[0], sees[0]) = (parent.PointFromWorld(view.Position), parent.PointFromWorld(view.Position + far * view.Forward));
        Show();
    }

    protected override void OnEnabled()
    {
        time = 0;
        Show();
    }

    protected override void Animate()
    {
        if (IsOver) return;
        time += TimeManager.deltaTime;
        Show();
    }

    void Show()
    {
        var share = Math.Clamp(time / seconds, 0, 1);
        var at = Along(eye, share);
        Object.LocalPosition = at;
        Object.LocalRotation = Turn.Towards(at - Along(sees, share));
    }

    static Vector3 Along(Vector3[] points, float share)
    {
        // The curve needs one more point at each end, which only shapes it.
        Span<Vector3> way = stackalloc Vector3[points.Length + 2];
        points.CopyTo(way[1..]);
        (way[0], way[^1]) = (points[0], points[^1]);
        return MathLib.Interp(way, share);
    }
}
