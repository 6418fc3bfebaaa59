namespace FiveLanes.Game;

/// <summary>Moves to the place, turn and size of another object, starting from those of a third one or its own.</summary>
public sealed class UITweenTransform : UITweenerBase
{
    /// <summary>Null: where the object stood at the first update; every later play starts there again.</summary>
    public SceneObject? from;
    public SceneObject? to;

    /// <summary>Hangs the object under the target at the end, where it is.</summary>
    public bool parentWhenFinished;

    (Vector3 Position, Quaternion Rotation, Vector3 Scale)? mStart;

    protected override void OnUpdate(float factor, bool isFinished)
    {
        if (!to.Alive()) return;
        mStart ??= Pose(Object);
        var start = from.Alive() ? Pose(from) : mStart.Value;
        Object.Position = Vector3.Lerp(start.Position, to.Position, factor);
        Object.LocalScale = Vector3.Lerp(start.Scale, to.LocalScale, factor);
        Object.Rotation = Quaternion.Slerp(start.Rotation, to.Rotation, Math.Clamp(factor, 0, 1));
        if (parentWhenFinished && isFinished) Object.SetParent(to);
    }

    static (Vector3 Position, Quaternion Rotation, Vector3 Scale) Pose(SceneObject thing) => (thing.Position, thing.Rotation, thing.LocalScale);

    public static UITweenTransform Begin(SceneObject go, float duration, SceneObject to) => Begin(go, duration, null, to);

    public static UITweenTransform Begin(SceneObject go, float duration, SceneObject? from, SceneObject to)
    {
        var tween = Begin<UITweenTransform>(go, duration);
        tween.from = from;
        tween.to = to;
        tween.EndIfAtOnce();
        return tween;
    }
}
