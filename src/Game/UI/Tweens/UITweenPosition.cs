namespace FiveLanes.Game;

/// <summary>Moves a page's element.</summary>
public sealed class UITweenPosition : AxisTween
{
    /// <summary>Places count from the parent's pivot instead of the anchor.</summary>
    public bool localPositionSpace;

    public override Vector3 value
    {
        get => localPositionSpace ? Object.LocalPosition : Object.AnchoredPosition();
        set
        {
            value = Keep(value);
            if (localPositionSpace) Object.LocalPosition = value;
            else Object.SetAnchoredPosition(value);
        }
    }

    public static UITweenPosition Begin(SceneObject go, float duration, Vector3 pos) => Begin<UITweenPosition>(go, duration, null, pos);

    public static UITweenPosition Begin(SceneObject go, float duration, Vector3 fromPos, Vector3 toPos, Curve? AnimationKey = null) =>
        Begin<UITweenPosition>(go, duration, fromPos, toPos, AnimationKey);

    public static UITweenPosition Begin(SceneObject go, float duration, Vector3 pos, bool localPositionSpace)
    {
        (GetTween<UITweenPosition>(go, 0) ?? go.Add<UITweenPosition>()).localPositionSpace = localPositionSpace;
        return Begin(go, duration, pos);
    }
}
