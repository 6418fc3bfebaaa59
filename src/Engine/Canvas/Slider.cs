namespace FiveLanes.Engine;

/// <summary>Shows how much there is of something, by a filled picture and a mark on it.</summary>
public sealed class Slider : PagePart, IArranges
{
    [Template] public Picture? Bar { get; set; }
    [Template] public Rect? Handle { get; set; }
    [Template] public float Max { get; set; } = 1;

    /// <summary>From 0 to <see cref="Max"/>, whichever of the two is set first.</summary>
    [Template] public float Value { get => Math.Clamp(field, 0, Max); set; }

    void IArranges.Arrange()
    {
        var share = Value / Max;
        if (Bar != null) Bar.Fill = share;
        if (Handle != null) Handle.AnchorMin = Handle.AnchorMax = new(share, 0.5f);
    }
}
