using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>Moves its content by drag and wheel, with a little run-out. A content with a grid grows with what stands in it.</summary>
public sealed class ScrollView : PagePart, IArranges, ITakesDrag, ITakesWheel
{
    const float WheelStep = 80; // units
    const float RunOut = 0.12f; // share of the speed that is left after a second

    /// <summary>How fast it springs back, and how much less than the pointer it moves past its edge.</summary>
    const float Spring = 12, Pull = 0.55f;

    bool dragging;

    /// <summary>Where the content would be without edges.</summary>
    Vector2 dragged;

    [Template] public SceneObject? Content { get; set; }
    [Template] public bool Horizontal { get; set; }
    [Template] public bool Vertical { get; set; } = true;

    /// <summary>Can be pulled past its edges, less and less, and springs back.</summary>
    [Template] public bool Elastic { get; set; }

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    public event Action<Vector2>? Scrolled;

    /// <summary>0 left or bottom, 1 right or top.</summary>
    public Vector2 Position
    {
        get
        {
            var (start, room) = Range();
            var moved = start - Place;
            return new(room.X > 0 ? moved.X / room.X : 0, room.Y > 0 ? moved.Y / room.Y : 1);
        }
        set
        {
            var (start, room) = Range();
            MoveTo(start - value * room);
        }
    }

    /// <summary>Units by which the content is larger than what shows of it.</summary>
    public Vector2 Room => Range().Room;

    Vector2 Place => Content == null ? default : new(Content.LocalPosition.X, Content.LocalPosition.Y);

    /// <summary>The content's place at position 0, and how far it can move from there to the left and down.</summary>
    (Vector2 Start, Vector2 Room) Range()
    {
        if (Content?.Get<Rect>() is not { } content || Content.Parent?.Get<Rect>() is not { } view) return default;
        return (view.Min - content.Min, Vector2.Max(content.Area - view.Area, Vector2.Zero));
    }

    Vector2 Clamp(Vector2 place)
    {
        var (start, room) = Range();
        return Free(Vector2.Clamp(place, start - room, start));
    }

    /// <summary>What fits stays at its anchor.</summary>
    Vector2 Free(Vector2 place)
    {
        var (old, room) = (Place, Room);
        return new(Horizontal && room.X > 0 ? place.X : old.X, Vertical && room.Y > 0 ? place.Y : old.Y);
    }

    void MoveTo(Vector2 place)
    {
        var now = Clamp(place);
        if (now.X != place.X) Velocity = Velocity with { X = 0 };
        if (now.Y != place.Y) Velocity = Velocity with { Y = 0 };
        Put(now);
    }

    void Put(Vector2 place)
    {
        if (Content == null || Free(place) is var now && now == Place) return;
        Content.LocalPosition = new(now, Content.LocalPosition.Z);
        Scrolled?.Invoke(Position);
    }

    /// <summary>Never further than the view is wide or high.</summary>
    Vector2 Stretch(Vector2 past)
    {
        var view = Content?.Parent?.Get<Rect>()?.Area ?? Vector2.One;
        return past * Pull / (Vector2.Abs(past) * Pull / view + Vector2.One);
    }

    protected internal override void Update()
    {
        if (dragging) return;
        var time = Object.World.Clock.RealDelta;
        if (Elastic && Clamp(Place) is var edge && edge != Place)
        {
            Velocity = default;
            Put(Vector2.Distance(edge, Place) < 1 ? edge : Vector2.Lerp(edge, Place, MathF.Exp(-Spring * time)));
            return;
        }
        if (Velocity == default) return;
        Velocity *= MathF.Pow(RunOut, time);
        if (Velocity.Length() < 10) Velocity = default;
        MoveTo(Place + Velocity * time);
    }

    void IArranges.Arrange()
    {
        if (Content?.Get<Rect>() is not { } content || Content.Parent?.Get<Rect>() is not { } view) return;
        if (Content.Get<Grid>() is { } grid)
        {
            grid.Arrange();
            var more = Vector2.Max(grid.Needed, view.Area) - content.Area;
            content.Size += new Vector2(Horizontal ? more.X : 0, Vertical ? more.Y : 0);
        }
        content.Place();
        if (!Elastic) MoveTo(Place);
    }

    void ITakesDrag.OnDragStart(PointerEvent e) => (dragging, dragged) = (true, Place);

    void ITakesDrag.OnDrag(PointerEvent e)
    {
        dragged += e.Delta;
        if (Elastic && Clamp(dragged) is var edge) Put(edge + Stretch(dragged - edge));
        else MoveTo(Place + e.Delta);
        Velocity = Vector2.Lerp(Velocity, e.Delta / Object.World.Clock.RealDelta, 0.5f);
    }

    void ITakesDrag.OnDragEnd(PointerEvent e) => dragging = false;

    void ITakesWheel.OnWheel(PointerEvent e) => MoveTo(Place - new Vector2(Vertical ? 0 : -e.Wheel, e.Wheel) * WheelStep);
}
