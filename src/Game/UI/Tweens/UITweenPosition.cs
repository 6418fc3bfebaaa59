namespace FiveLanes.Game;

/// <summary>Moves a page's element.</summary>
public sealed class UITweenPosition : Vector3Tween
{
    [Flags]
    public enum EIgnore { None, X, Y, Z = 4 }

    /// <summary>The tween leaves these coordinates alone.</summary>
    public EIgnore ignore;

    /// <summary>Places count from the parent's pivot instead of the anchor.</summary>
    public bool localPositionSpace;

    public override Vector3 value
    {
        get => localPositionSpace ? Object.LocalPosition : Object.AnchoredPosition();
        set
        {
            var now = this.value;
            if ((ignore & EIgnore.X) != 0) value.X = now.X;
            if ((ignore & EIgnore.Y) != 0) value.Y = now.Y;
            if ((ignore & EIgnore.Z) != 0) value.Z = now.Z;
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
