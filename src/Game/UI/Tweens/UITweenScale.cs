namespace FiveLanes.Game;

public sealed class UITweenScale : AxisTween
{
    public UITweenScale() => from = to = Vector3.One;

    public override Vector3 value { get => Object.LocalScale; set => Object.LocalScale = Keep(value); }

    public static UITweenScale Begin(SceneObject go, float duration, Vector3 scale) => Begin<UITweenScale>(go, duration, null, scale);

    public static UITweenScale Begin(SceneObject go, float duration, Vector3 fromScale, Vector3 toScale, Curve? AnimationKey = null) =>
        Begin<UITweenScale>(go, duration, fromScale, toScale, AnimationKey);
}
