namespace FiveLanes.Game;

/// <summary>Share of a picture that is shown.</summary>
public sealed class UITweenerFill : FloatTween
{
    public UITweenerFill() => to = 1;

    public Picture? cachedImage => Object.Get<Picture>() ?? Object.GetBelow<Picture>();

    public override float value
    {
        get => cachedImage?.Fill ?? 0;
        set
        {
            if (cachedImage is { } image) image.Fill = value;
        }
    }

    public static UITweenerFill Begin(SceneObject go, float duration, float to) => Begin<UITweenerFill>(go, duration, null, to);
}

public sealed class UITweenerSlider : FloatTween
{
    public UITweenerSlider() => to = 1;

    public Slider? cachedSlider => Object.Get<Slider>() ?? Object.GetBelow<Slider>();

    public override float value
    {
        get => cachedSlider?.Value ?? 0;
        set
        {
            if (cachedSlider is { } slider) slider.Value = value;
        }
    }

    public static UITweenerSlider Begin(SceneObject go, float duration, float to) => Begin<UITweenerSlider>(go, duration, null, to);
}
