using System.Drawing;

namespace FiveLanes.Game;

/// <summary>Small sums of pages and springs.</summary>
public static class UIMath
{
    /// <summary>Isn't limited to 0 to 1.</summary>
    public static float Lerp(float from, float to, float factor) => to * factor + (1 - factor) * from;

    public static int ClampIndex(int val, int max) => val < 0 ? 0 : val < max ? val : max - 1;

    /// <summary>Goes round: -1 is the last of max.</summary>
    public static int RepeatIndex(int val, int max) => max < 1 ? 0 : (val % max + max) % max;

    /// <summary>Degrees from -180 to 180.</summary>
    public static float WrapAngle(float angle)
    {
        while (angle > 180) angle -= 360;
        while (angle < -180) angle += 360;
        return angle;
    }

    public static float Wrap01(float val) => val - MathF.Floor(val);

    /// <summary>Pixels from the top become shares from the bottom.</summary>
    public static RectangleF ConvertToTexCoords(RectangleF rect, int width, int height) => MathLib.ConvertToTexCoords(rect, width, height);

    /// <summary>From a point to a figure of four corners in order; 0 inside.</summary>
    public static float DistanceToRectangle(Vector2[] screenPoints, Vector2 mousePos) => MathLib.DistanceToRectangle(screenPoints, mousePos);

    /// <summary>
    /// Part of the remaining way that a spring covers in this time. Each millisecond covers strength / 1000 of what is left, so it
    /// never overshoots.
    /// </summary>
    public static float SpringLerp(float strength, float deltaTime) => 1 - MathF.Pow(1 - Math.Clamp(strength * 0.001f, 0, 1), Milliseconds(deltaTime));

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
