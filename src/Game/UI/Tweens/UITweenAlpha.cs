namespace FiveLanes.Game;

/// <summary>Fades everything below its object if a <see cref="Fader"/> is there, or else one picture or text.</summary>
public sealed class UITweenAlpha : FloatTween
{
    Component? mFaded;

    public UITweenAlpha() => to = 1;

    public override float value
    {
        get => Faded switch { Fader fader => fader.Alpha, Graphic graphic => graphic.Color.A, _ => 1 };
        set
        {
            if (Faded is Fader fader) fader.Alpha = value;
            else if (Faded is Graphic graphic) graphic.Color = graphic.Color with { A = value };
        }
    }

    Component? Faded => mFaded.Alive() ? mFaded
        : mFaded = Object.Get<Fader>() ?? (Component?)Object.Get<Graphic>() ?? Object.GetBelow<Fader>() ?? (Component?)Object.GetBelow<Graphic>();

    public static UITweenAlpha Begin(UITweenAlpha widget, float duration, float alpha) => Begin<UITweenAlpha>(widget.Object, duration, widget.value, alpha);
}
