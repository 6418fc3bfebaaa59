using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>Turns as degrees (pitch, yaw, roll) and back.</summary>
public static class Turn
{
    const float Degrees = 180 / MathF.PI;

    public static Quaternion FromEuler(Vector3 euler) =>
        Quaternion.CreateFromYawPitchRoll(euler.Y / Degrees, euler.X / Degrees, euler.Z / Degrees);

    public static Quaternion FromEuler(float x, float y, float z) => FromEuler(new Vector3(x, y, z));

    /// <summary>Each angle in [0, 360).</summary>
    public static Vector3 ToEuler(Quaternion q)
    {
        double x = q.X, y = q.Y, z = q.Z, w = q.W, size = x * x + y * y + z * z + w * w;
        var sinPitch = 2 * (w * x - y * z) / size;
        double pitch, yaw, roll;
        if (Math.Abs(sinPitch) > 0.999999)
        {
            // Straight up or down: yaw and roll turn the same way, yaw takes it all.
            pitch = Math.CopySign(Math.PI / 2, sinPitch);
            yaw = Math.Atan2(2 * (w * y - x * z), size - 2 * (y * y + z * z));
            roll = 0;
        }
        else
        {
            pitch = Math.Asin(sinPitch);
            yaw = Math.Atan2(2 * (x * z + w * y), size - 2 * (x * x + y * y));
            roll = Math.Atan2(2 * (x * y + w * z), size - 2 * (x * x + z * z));
        }
        return new(Circle(pitch), Circle(yaw), Circle(roll));
    }

    static float Circle(double angle)
    {
        var degrees = angle * 180 / Math.PI;
        if (degrees < 0) degrees += 360;
        // Rounding must not make a full circle of nothing.
        return degrees is < 0.0001 or > 359.9999 ? 0 : (float)degrees;
    }

    /// <summary>The turn that looks along a direction, upright.</summary>
    public static Quaternion Towards(Vector3 direction)
    {
        var flat = MathF.Sqrt(direction.X * direction.X + direction.Z * direction.Z);
        return Quaternion.CreateFromYawPitchRoll(MathF.Atan2(direction.X, direction.Z), -MathF.Atan2(direction.Y, flat), 0);
    }

    /// <summary>Degrees between two turns.</summary>
    public static float Angle(Quaternion a, Quaternion b) => 2 * MathF.Acos(Math.Min(1, Math.Abs(Quaternion.Dot(a, b)))) * Degrees;
}
