namespace FiveLanes.Engine;

public readonly record struct CurveKey(float Time, float Value, float In = 0, float Out = 0);

/// <summary>A smooth line through keys with tangents. Beyond its ends it goes on straight, so that an overshoot survives.</summary>
public sealed class Curve(params CurveKey[] keys)
{
    public IReadOnlyList<CurveKey> Keys => keys;

    /// <summary>Out of 0, in to 1, straight.</summary>
    public static Curve Straight { get; } = new(new CurveKey(0, 0, 1, 1), new CurveKey(1, 1, 1, 1));

    public float At(float time)
    {
        if (keys.Length == 0) return 0;
        if (time <= keys[0].Time) return keys[0].Value + (time - keys[0].Time) * keys[0].In;
        for (var i = 1; i < keys.Length; i++)
        {
            if (time > keys[i].Time) continue;
            CurveKey a = keys[i - 1], b = keys[i];
            float span = b.Time - a.Time, t = (time - a.Time) / span, t2 = t * t, t3 = t2 * t;
            return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * a.Out * span
                + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * b.In * span;
        }
        return keys[^1].Value + (time - keys[^1].Time) * keys[^1].Out;
    }
}
