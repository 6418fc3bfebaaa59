namespace FiveLanes.Engine;

/// <summary>Parts of a page that are seen: they take the pointer unless told otherwise.</summary>
public abstract class Graphic : Component
{
    [Template] public Color Color { get; set; } = Color.White;

    /// <summary>Takes the pointer, also when transparent.</summary>
    [Template] public bool TakesPointer { get; set; } = true;
}

/// <summary>An image: plain, stretched by its margins (Image/slices.csv), or partly filled.</summary>
public sealed class Picture : Graphic
{
    /// <summary>"Image/…" without ending; empty: nothing is drawn, but the pointer is taken.</summary>
    [Template] public string Path
    {
        get => Texture?.Name ?? "";
        set => Texture = value == "" ? null : World.Current.Assets.Texture(value);
    }

    /// <summary>Shown instead of the own picture while it is set.</summary>
    public Texture? Override { get; set; }

    public Texture? Texture { get; set; }

    /// <summary>Share that is shown, 0 to 1.</summary>
    [Template] public float Fill { get; set; } = 1;

    /// <summary>Where the shown share begins.</summary>
    [Template] public FillFrom From { get; set; }
}

public enum FillFrom { Left, Right, Bottom, Top, Ring }
