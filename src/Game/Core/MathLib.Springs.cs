namespace FiveLanes.Game;

// Springs that move the same way whatever the length of a tick.
public static partial class MathLib
{
    /// <summary>
    /// Part of the remaining way that a spring covers in this time. Each millisecond covers strength / 1000 of what is left, so it
    /// never overshoots.
    /// </summary>
    public static float SpringLerp(float strength, float deltaTime) => 1 - MathF.Pow(1 - Math.Clamp(strength * 0.001f, 0, 1), Math.Max(0, Milliseconds(deltaTime)));

    public static float SpringLerp(float from, float to, float strength, float deltaTime) => Lerp(from, to, SpringLerp(strength, deltaTime));
    public static Vector2 SpringLerp(Vector2 from, Vector2 to, float strength, float deltaTime) => Vector2.Lerp(from, to, SpringLerp(strength, deltaTime));
    public static Vector3 SpringLerp(Vector3 from, Vector3 to, float strength, float deltaTime) => Vector3.Lerp(from, to, SpringLerp(strength, deltaTime));
    public static Quaternion SpringLerp(Quaternion from, Quaternion to, float strength, float deltaTime) => Quaternion.Slerp(from, to, SpringLerp(strength, deltaTime));

    /// <summary>Slows a velocity down and returns the distance moved meanwhile. Strength 0 doesn't slow, from 1000 on it stops at once.</summary>
    public static Vector3 SpringDampen(ref Vector3 velocity, float strength, float deltaTime)
    {
        const float unit = 0.06f;
        float rest = 1 - strength * 0.001f, time = Milliseconds(deltaTime);
        var total = MathF.Pow(Math.Max(0, rest), time);
        var way = velocity * (rest <= 0 ? 0 : rest == 1 ? time * unit : (total - 1) / MathF.Log(rest) * unit);
        velocity *= total;
        return way;
    }

    public static Vector2 SpringDampen(ref Vector2 velocity, float strength, float deltaTime)
    {
        var speed = new Vector3(velocity, 0);
        var way = SpringDampen(ref speed, strength, deltaTime);
        velocity = new(speed.X, speed.Y);
        return new(way.X, way.Y);
    }

    static float Milliseconds(float deltaTime) => MathF.Round(Math.Min(deltaTime, 1) * 1000);
}
