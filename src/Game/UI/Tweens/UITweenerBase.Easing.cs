namespace FiveLanes.Game;

public abstract partial class UITweenerBase
{
    public enum Method
    {
        Linear, EaseIn, EaseOut, EaseInOut, BounceIn, BounceOut, BackIn, BackOut, ElasticIn, ElasticOut, SineIn, SineOut,
    }

    const float HalfPi = MathF.PI / 2;

    /// <summary>How far Back swings out.</summary>
    const float Overshoot = 1.70158f;

    /// <summary>A quarter of Elastic's swing, and where it begins, as shares of the duration.</summary>
    const float QuarterSwing = 0.1f, SwingStart = 0.025f;

    /// <summary>Shows the value at a factor, without playing.</summary>
    public void Sample(float factor, bool isFinished)
    {
        var value = Ease(Math.Clamp(factor, 0, 1));
        if (!withoutCurve && animationCurve != null) value = animationCurve.At(value);
        OnUpdate(value, isFinished);
    }

    float Ease(float a) => method switch
    {
        Method.EaseIn => steeperCurves ? a * a : 1 - MathF.Sin((1 - a) * HalfPi),
        Method.EaseOut => steeperCurves ? 1 - (1 - a) * (1 - a) : MathF.Sin(a * HalfPi),
        Method.EaseInOut => steeperCurves ? SteepInOut(2 * a - 1) : a - MathF.Sin(a * MathF.Tau) / MathF.Tau,
        Method.BounceIn => Bounce(a),
        Method.BounceOut => 1 - Bounce(1 - a),
        Method.BackIn => Back(a),
        Method.BackOut => 1 - Back(1 - a),
        Method.ElasticIn => a is 0 or 1 ? a : -Elastic(a - 1),
        Method.ElasticOut => a is 0 or 1 ? a : Elastic(-a, a) + 1,
        Method.SineIn => 1 - MathF.Cos(a * HalfPi),
        Method.SineOut => MathF.Sin(a * HalfPi),
        _ => a,
    };

    static float SteepInOut(float b) => MathF.CopySign(1 - (1 - MathF.Abs(b)) * (1 - MathF.Abs(b)), b) * 0.5f + 0.5f;

    static float Back(float a) => a * a * ((Overshoot + 1) * a - Overshoot);

    static float Elastic(float power, float? at = null) =>
        MathF.Pow(2, 10 * power) * MathF.Sin(((at ?? power) - SwingStart) * HalfPi / QuarterSwing);

    /// <summary>Four arches of the same curvature.</summary>
    static float Bounce(float a)
    {
        var (middle, height) = a switch
        {
            < 0.363636f => (0, 0),
            < 0.727272f => (0.545454f, 0.75f),
            < 0.90909f => (0.818181f, 0.9375f),
            _ => (0.9545454f, 0.984375f),
        };
        return 7.5625f * (a - middle) * (a - middle) + height;
    }
}
