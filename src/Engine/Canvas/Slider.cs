namespace FiveLanes.Engine;

/// <summary>Shows how much there is of something, by a filled picture and a mark on it.</summary>
public sealed class Slider : PagePart, IArranges
{
    [Template] public Picture? Bar { get; set; }
    [Template] public Rect? Handle { get; set; }
    [Template] public float Max { get; set; } = 1;
    [Template] public float Value { get; set => field = Math.Clamp(value, 0, Max); }

    void IArranges.Arrange()
    {
        var share = Value / Max;
        if (Bar != null) Bar.Fill = share;
        if (Handle != null) Handle.AnchorMin = Handle.AnchorMax = new(share, 0.5f);
    }
}
