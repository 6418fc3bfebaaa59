namespace FiveLanes.Game;

/// <summary>Colours a picture or text, its own or the first one below.</summary>
public sealed class UITweenColor : Tween<Color>
{
    public UITweenColor() => from = to = Color.White;

    public Graphic? cachedImage => Object.Get<Graphic>() ?? Object.GetBelow<Graphic>();

    public override Color value
    {
        get => cachedImage?.Color ?? default;
        set
        {
            if (cachedImage is { } image) image.Color = value;
        }
    }

    public override void SetStartToCurrentValue() => from = value;
    public override void SetEndToCurrentValue() => to = value;

    protected override void OnUpdate(float factor, bool isFinished) => value = Color.Lerp(from, to, Math.Clamp(factor, 0, 1));

    public static UITweenColor Begin(SceneObject go, float duration, Color color) => Begin<UITweenColor>(go, duration, null, color);

    public static UITweenColor Begin(SceneObject go, float duration, Color FromColor, Color ToColor) => Begin<UITweenColor>(go, duration, FromColor, ToColor);
}
