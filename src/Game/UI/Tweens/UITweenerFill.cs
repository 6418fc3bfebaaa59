namespace FiveLanes.Game;

/// <summary>Share of a picture that is shown.</summary>
public sealed class UITweenerFill : PartTween<Picture>
{
    public UITweenerFill() => to = 1;

    public Picture? cachedImage => Part;

    protected override float Read(Picture image) => image.Fill;
    protected override void Write(Picture image, float value) => image.Fill = value;

    public static UITweenerFill Begin(SceneObject go, float duration, float to) => Begin<UITweenerFill>(go, duration, null, to);
}

public sealed class UITweenerSlider : PartTween<Slider>
{
    public UITweenerSlider() => to = 1;

    public Slider? cachedSlider => Part;

    protected override float Read(Slider slider) => slider.Value;
    protected override void Write(Slider slider, float value) => slider.Value = value;

    public static UITweenerSlider Begin(SceneObject go, float duration, float to) => Begin<UITweenerSlider>(go, duration, null, to);
}
