using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>The mouse or a finger, in page units: 1280 × 720, (0, 0) lower left.</summary>
public sealed class Pointer
{
    readonly Queue<bool> coming = new();
    Vector2 place;
    float turned;

    public Vector2 Position { get; private set; }
    public Vector2 Delta { get; private set; }
    public float Wheel { get; private set; }
    public bool IsHeld { get; private set; }
    public bool IsPressed { get; private set; }
    public bool IsReleased { get; private set; }

    public void MoveTo(Vector2 position) => place = position;
    public void Press() => coming.Enqueue(true);
    public void Release() => coming.Enqueue(false);
    public void TurnWheel(float steps) => turned += steps;

    internal void Take()
    {
        Delta = place - Position;
        Position = place;
        (Wheel, turned) = (turned, 0);
        IsPressed = IsReleased = false;
        // One change a tick, so that a short tap is a press in one tick and a release in the next.
        if (!coming.TryDequeue(out var down) || down == IsHeld) return;
        IsHeld = down;
        (IsPressed, IsReleased) = (down, !down);
    }
}
