namespace FiveLanes.Game;

/// <summary>Flies in the direction in which it was thrown, and stays where it touches the ground.</summary>
public sealed class Thrown : Component
{
    const float Gravity = 9.81f;

    Vector3 speed;

    public void Push(Vector3 way) => speed = way;

    protected override void FixedUpdate()
    {
        if (speed == default) return;
        speed.Y -= Gravity * Clock.StepTime;
        var way = speed * Clock.StepTime;
        if (speed.Y < 0 && Rays.First(Object.Position, -Vector3.UnitY, -way.Y, 1 << Mover.Ground, Object) is { } ground)
        {
            Object.Position = ground.Point;
            speed = default;
        }
        else Object.Position += way;
    }
}
