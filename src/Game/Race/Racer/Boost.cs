namespace FiveLanes.Game;

/// <summary>Drives a racer faster than its top speed for a while.</summary>
/// <param name="speed">Additional speed, units a second.</param>
/// <param name="changed">Called when it begins and ends.</param>
public sealed class Boost(Func<float> speed, Action<bool> changed)
{
    float time;

    public bool IsOn { get; private set; }
    public float Speed => speed();

    public void Switch(bool on)
    {
        if (IsOn == on) return;
        (IsOn, time) = (on, 0);
        changed(on);
    }

    /// <summary>One step more; true when it has lasted for this many seconds.</summary>
    public bool Step(float length) => IsOn && (time += Clock.StepTime) >= length;
}
