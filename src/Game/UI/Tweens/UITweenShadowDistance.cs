namespace FiveLanes.Game;

/// <summary>How far a shadow lies off, right and up.</summary>
public sealed class UITweenShadowDistance : Vector2Tween
{
    public Shadow? cachedShadow => Tools.GetEffectShadow(Object, false);

    public override Vector2 value
    {
        get => cachedShadow?.Distance ?? default;
        set
        {
            if (cachedShadow is { } shadow) shadow.Distance = value;
        }
    }

    public static UITweenShadowDistance Begin(SceneObject go, float duration, Vector2 to) => Begin<UITweenShadowDistance>(go, duration, null, to);
}
