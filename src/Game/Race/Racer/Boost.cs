namespace FiveLanes.Game;

/// <summary>Drives a racer faster than its top speed for a while.</summary>
/// <param name="speed">Additional speed, units a second.</param>
/// <param name="length">Seconds; null: it lasts until it is switched off.</param>
/// <param name="changed">Called when it begins and ends.</param>
public sealed class Boost(Func<float> speed, Func<float>? length, Action<Boost> changed)
{
    float time;

    public bool IsOn { get; private set; }
    public float Speed => speed();

    public void Switch(bool on)
    {
        if (IsOn == on) return;
        (IsOn, time) = (on, 0);
        changed(this);
    }

    public void Step()
    {
        if (IsOn && length != null && (time += Clock.StepTime) >= length()) Switch(false);
    }
}
