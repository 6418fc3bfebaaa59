namespace FiveLanes.Game;

public sealed class UITweenScale : Vector3Tween
{
    [Flags]
    public enum EIgnore { None, X, Y, Z = 4 }

    /// <summary>The tween leaves the size along these axes alone.</summary>
    public EIgnore ignore;

    public UITweenScale() => from = to = Vector3.One;

    public override Vector3 value
    {
        get => Object.LocalScale;
        set
        {
            var now = Object.LocalScale;
            if ((ignore & EIgnore.X) != 0) value.X = now.X;
            if ((ignore & EIgnore.Y) != 0) value.Y = now.Y;
            if ((ignore & EIgnore.Z) != 0) value.Z = now.Z;
            Object.LocalScale = value;
        }
    }

    public static UITweenScale Begin(SceneObject go, float duration, Vector3 scale) => Begin<UITweenScale>(go, duration, null, scale);

    public static UITweenScale Begin(SceneObject go, float duration, Vector3 fromScale, Vector3 toScale, Curve? AnimationKey = null) =>
        Begin<UITweenScale>(go, duration, fromScale, toScale, AnimationKey);
}
