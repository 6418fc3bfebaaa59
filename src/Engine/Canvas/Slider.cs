using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>A value between two ends, shown by a filled picture and a handle.</summary>
public sealed class Slider : PagePart, IArranges, ITakesPress, ITakesDrag
{
    [Template] public Picture? Bar { get; set; }
    [Template] public Rect? Handle { get; set; }
    [Template] public float Min { get; set; }
    [Template] public float Max { get; set; } = 1;

    [Template] public float Value
    {
        get;
        set
        {
            value = Math.Clamp(value, Min, Math.Max(Min, Max));
            if (value == field) return;
            field = value;
            Changed?.Invoke(value);
        }
    }

    public event Action<float>? Changed;

    void IArranges.Arrange()
    {
        var share = Max > Min ? (Value - Min) / (Max - Min) : 0;
        if (Bar != null) Bar.Fill = share;
        if (Handle != null) Handle.AnchorMin = Handle.AnchorMax = new(share, 0.5f);
    }

    void Follow(PointerEvent e)
    {
        if (Object.Get<Rect>() is { } rect && rect.PointFromScreen(e.Position) is { } point)
            Value = Min + (Max - Min) * (point.X - rect.Min.X) / rect.Area.X;
    }

    void ITakesPress.OnPress(PointerEvent e) => Follow(e);
    void ITakesDrag.OnDrag(PointerEvent e) => Follow(e);
}
