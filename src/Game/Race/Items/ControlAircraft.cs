namespace FiveLanes.Game;

/// <summary>An aircraft that the player steers.</summary>
public sealed class ControlAircraft : ItemBase
{
    public float steerHorizontalSpeed = 1, steerSpeed = 2, steerMultiple = 0.2f;

    /// <summary>Degrees, and how fast it leans.</summary>
    public float tiltAngle = 30, tiltSpeed = 10;

    /// <summary>-1 left to 1 right.</summary>
    public float GetSteerInput()
    {
        var keys = World.Current.Keys;
        return Held(Key.D, Key.Right) - Held(Key.A, Key.Left);

        int Held(Key letter, Key arrow) => keys.IsHeld(letter) || keys.IsHeld(arrow) ? 1 : 0;
    }
}
