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

    /// <summary>The turn that looks along a direction with its head towards another.</summary>
    public static Quaternion Towards(Vector3 direction, Vector3 up)
    {
        var z = Vector3.Normalize(direction);
        var x = Vector3.Normalize(Vector3.Cross(up, z));
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>The turn that stands on ground with this normal and looks as nearly as it can along a direction.</summary>
    public static Quaternion OnSlope(Vector3 direction, Vector3 normal) => Towards(direction - normal * Vector3.Dot(direction, normal), normal);

    /// <summary>Degrees between two turns.</summary>
    public static float Angle(Quaternion a, Quaternion b)
    {
        // By their distance, not their product: that is exact for small angles too. b and -b are the same turn.
        var apart = Quaternion.Dot(a, b) < 0 ? a + b : a - b;
        return 4 * MathF.Asin(Math.Min(1, apart.Length() / 2)) * Degrees;
    }
}
