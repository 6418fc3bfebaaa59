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

/// <summary>Size that an element takes up in a row or column: its own.</summary>
public sealed class UITweenLayoutPreferredSize : Vector2Tween
{
    public UITweenLayoutPreferredSize() => from = to = Vector2.One;

    public Rect? cachedLayout => Object.Get<Rect>();

    public override Vector2 value
    {
        get => cachedLayout?.Size ?? default;
        set
        {
            if (cachedLayout is { } rect) rect.Size = value;
        }
    }

    public static UITweenLayoutPreferredSize Begin(SceneObject go, float duration, Vector2 size) => Begin<UITweenLayoutPreferredSize>(go, duration, null, size);
}
