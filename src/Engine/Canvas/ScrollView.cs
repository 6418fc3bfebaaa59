using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>
/// Moves its content by drag, wheel and <see cref="Scrollbar"/>, and lets it run out. It can also be dragged between
/// the things in it. A content with a grid grows with the things in it.
/// </summary>
public class ScrollView : PagePart, IArranges, ITakesDrag, ITakesWheel
{
    public enum MovementType
    {
        Unrestricted,

        /// <summary>Can be pulled past its edges, less and less, and springs back.</summary>
        Elastic,
        Clamped,
    }

    const float WheelStep = 80; // units
    const float Still = 1; // units a second: slower than this it stops

    /// <summary>Past its edge the content moves by this part of the pointer's movement.</summary>
    const float Pull = 0.55f;

    /// <summary>How fast the content takes over the pointer's speed.</summary>
    const float Follow = 10;

    bool dragging;

    /// <summary>Where the content would be without edges, and where it was in the last tick.</summary>
    Vector2 dragged, last;

    [Template] public SceneObject? Content { get; set; }
    [Template] public bool Horizontal { get; set; }
    [Template] public bool Vertical { get; set; } = true;
    [Template] public MovementType Movement { get; set; } = MovementType.Clamped;

    /// <summary>About how many seconds it takes to spring back.</summary>
    [Template] public float Elasticity { get; set; } = 0.1f;

    /// <summary>Goes on when let go.</summary>
    [Template] public bool Inertia { get; set; } = true;

    /// <summary>Share of the speed that is left after a second.</summary>
    [Template] public float DecelerationRate { get; set; } = 0.135f;

    /// <summary>Multiplies the steps of the wheel.</summary>
    [Template] public float ScrollSensitivity { get; set; } = 1;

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
            ((IArranges)this).Arrange(); // what has just come into the list counts
            var (start, room) = Range();
            Velocity = default;
            MoveTo(start - value * room);
        }
    }

    /// <summary>Units by which the content is larger than its window.</summary>
    public Vector2 Room => Range().Room;

    /// <summary>The area in which the content is seen.</summary>
    public virtual Rect? Window => Content?.Parent?.Get<Rect>();

    Vector2 Place => Content == null ? default : new(Content.LocalPosition.X, Content.LocalPosition.Y);

    /// <summary>The content's place at position 0, and how far it can move from there to the left and down.</summary>
    (Vector2 Start, Vector2 Room) Range()
    {
        if (Content?.Get<Rect>() is not { } content || Window is not { } window) return default;
        return (window.Min - content.Min, Vector2.Max(content.Area - window.Area, Vector2.Zero));
    }

    /// <summary>The nearest place without a gap at an edge.</summary>
    Vector2 Inside(Vector2 place)
    {
        var (start, room) = Range();
        return Movement == MovementType.Unrestricted ? place : Free(Vector2.Clamp(place, start - room, start));
    }

    /// <summary>Keeps the present place in directions in which there is nothing to scroll.</summary>
    Vector2 Free(Vector2 place)
    {
        var (old, room) = (Place, Room);
        return new(Horizontal && room.X > 0 ? place.X : old.X, Vertical && room.Y > 0 ? place.Y : old.Y);
    }

    protected void MoveTo(Vector2 place)
    {
        if (Movement == MovementType.Clamped) place = Inside(place);
        if (Content == null || Free(place) is var now && now == Place) return;
        Content.LocalPosition = new(now, Content.LocalPosition.Z);
        Scrolled?.Invoke(Position);
    }

    /// <summary>Never further than the window is wide or high.</summary>
    Vector2 Stretch(Vector2 past) => past * Pull / (Vector2.Abs(past) * Pull / (Window?.Area ?? Vector2.One) + Vector2.One);

    protected internal override void Update()
    {
        dragging &= Object.World.Pointer.IsHeld;
        var time = Object.World.Clock.RealDelta;
        var place = Place;
        if (dragging) Velocity = Inertia ? Vector2.Lerp(Velocity, (place - last) / time, Math.Min(1, Follow * time)) : default;
        else if (Inside(place) is var edge && (edge != place || Velocity != default))
        {
            var (x, speedX) = Glide(place.X, edge.X, Velocity.X, time);
            var (y, speedY) = Glide(place.Y, edge.Y, Velocity.Y, time);
            MoveTo(new(x, y));
            // Content that stops at an edge has no speed left.
            Velocity = Movement != MovementType.Clamped ? new(speedX, speedY) : new(Place.X == x ? speedX : 0, Place.Y == y ? speedY : 0);
        }
        last = place;
    }

    (float Place, float Speed) Glide(float place, float edge, float speed, float time)
    {
        if (place != edge) return SpringBack(place, edge, speed, time);
        speed = Inertia ? speed * MathF.Pow(DecelerationRate, time) : 0;
        return MathF.Abs(speed) < Still ? (place, 0) : (place + speed * time, speed);
    }

    /// <summary>Springs back as fast as possible without overshooting.</summary>
    (float Place, float Speed) SpringBack(float place, float edge, float speed, float time)
    {
        var (rate, way) = (2 / MathF.Max(Elasticity, 0.001f), place - edge);
        var (pull, rest) = (speed + rate * way, MathF.Exp(-rate * time));
        way = (way + pull * time) * rest;
        speed = (speed - rate * pull * time) * rest;
        return MathF.Abs(way) < 0.1f && MathF.Abs(speed) < Still ? (edge, 0) : (edge + way, speed);
    }

    void IArranges.Arrange()
    {
        if (Content?.Get<Rect>() is not { } content || Window is not { } window) return;
        if (Content.Get<Grid>() is { } grid)
        {
            grid.Arrange();
            var more = Vector2.Max(grid.Needed, window.Area) - content.Area;
            content.Size += new Vector2(Horizontal ? more.X : 0, Vertical ? more.Y : 0);
        }
        content.Place();
        if (Movement == MovementType.Clamped) MoveTo(Place);
    }

    Vector2 ITakesDrag.Follow(Vector2 stroke) => new(Horizontal ? stroke.X : 0, Vertical ? stroke.Y : 0);

    /// <summary>A touch stops it.</summary>
    void ITakesDrag.OnHold(PointerEvent e) => Velocity = default;

    void ITakesDrag.OnDragStart(PointerEvent e) => (dragging, dragged) = (true, Place);

    void ITakesDrag.OnDrag(PointerEvent e)
    {
        dragged += e.Delta;
        var edge = Inside(dragged);
        MoveTo(Movement == MovementType.Elastic ? edge + Stretch(dragged - edge) : dragged);
        if (Movement == MovementType.Clamped) dragged = edge;
    }

    void ITakesWheel.OnWheel(PointerEvent e) =>
        MoveTo(Place - new Vector2(Vertical ? 0 : -e.Wheel, e.Wheel) * WheelStep * ScrollSensitivity);
}
