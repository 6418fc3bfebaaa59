using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>A component that changes how a page looks. It counts its changes: a canvas draws again only when one was made.</summary>
public abstract class PagePart : Component
{
    internal int Changes { get; private set; }

    protected void Set<T>(ref T place, T value)
    {
        if (EqualityComparer<T>.Default.Equals(place, value)) return;
        place = value;
        Changes++;
    }
}

/// <summary>Cuts off what its children draw outside its area, and their pointer too.</summary>
public sealed class Clip : PagePart;

/// <summary>Opacity of everything below, and whether it takes the pointer.</summary>
public sealed class Fader : PagePart
{
    [Template] public float Alpha { get; set => Set(ref field, value); } = 1;
    [Template] public bool TakesPointer { get; set; } = true;
}

/// <summary>Draws its object's pictures and text once more below them.</summary>
public class Shadow : PagePart
{
    [Template] public Color Color { get; set => Set(ref field, value); } = Engine.Color.Black.Fade(0.35f);

    /// <summary>Right and up.</summary>
    [Template] public Vector2 Distance { get; set => Set(ref field, value); } = new(0, -5);

    internal virtual Vector2[] Places => [Distance];
}

/// <summary>A shadow at all four corners.</summary>
public sealed class Outline : Shadow
{
    public Outline() => Distance = Vector2.One;

    internal override Vector2[] Places => [Distance, -Distance, Distance with { Y = -Distance.Y }, Distance with { X = -Distance.X }];
}

/// <summary>Parts of a page that are seen: they take the pointer unless told otherwise.</summary>
public abstract class Graphic : PagePart
{
    [Template] public Color Color { get; set => Set(ref field, value); } = Color.White;

    /// <summary>Takes the pointer, also when transparent.</summary>
    [Template] public bool TakesPointer { get; set; } = true;

    internal abstract void Paint(Painter painter, Rect rect);
}
