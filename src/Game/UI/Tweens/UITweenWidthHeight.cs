namespace FiveLanes.Game;

/// <summary>Size of an element's area.</summary>
public sealed class UITweenWidthHeight : Vector2Tween
{
    public Rect? cachedRect => Object.Get<Rect>();

    public override Vector2 value
    {
        get => cachedRect?.Size ?? default;
        set
        {
            if (cachedRect is { } rect) rect.Size = value;
        }
    }

    public static UITweenWidthHeight Begin(UITweenWidthHeight widget, float duration, Vector2 size) =>
        Begin<UITweenWidthHeight>(widget.Object, duration, widget.value, size);
}
