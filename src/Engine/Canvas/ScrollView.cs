using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>Moves its content by drag and wheel, with a little run-out. A content with a grid grows with what stands in it.</summary>
public sealed class ScrollView : PagePart, IArranges, ITakesDrag, ITakesWheel
{
    const float WheelStep = 80; // units
    const float RunOut = 0.12f; // share of the speed that is left after a second

    bool dragging;

    [Template] public SceneObject? Content { get; set; }
    [Template] public bool Horizontal { get; set; }
    [Template] public bool Vertical { get; set; } = true;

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

    void MoveTo(Vector2 place)
    {
        if (Content == null) return;
        var (start, room) = Range();
        var (old, now) = (Place, Vector2.Clamp(place, start - room, start));
        // What fits stays at its anchor.
        if (!Horizontal || room.X == 0) now.X = old.X;
        if (!Vertical || room.Y == 0) now.Y = old.Y;
        if (now.X != place.X) Velocity = Velocity with { X = 0 };
        if (now.Y != place.Y) Velocity = Velocity with { Y = 0 };
        if (now == old) return;
        Content.LocalPosition = new(now, Content.LocalPosition.Z);
        Scrolled?.Invoke(Position);
    }

    protected internal override void Update()
    {
        if (dragging || Velocity == default) return;
        var time = Object.World.Clock.RealDelta;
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
        MoveTo(Place);
    }

    void ITakesDrag.OnDragStart(PointerEvent e) => dragging = true;

    void ITakesDrag.OnDrag(PointerEvent e)
    {
        MoveTo(Place + e.Delta);
        Velocity = Vector2.Lerp(Velocity, e.Delta / Object.World.Clock.RealDelta, 0.5f);
    }

    void ITakesDrag.OnDragEnd(PointerEvent e) => dragging = false;

    void ITakesWheel.OnWheel(PointerEvent e) => MoveTo(Place - new Vector2(Vertical ? 0 : -e.Wheel, e.Wheel) * WheelStep);
}
