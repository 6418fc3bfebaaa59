namespace FiveLanes.Game;

/// <summary>Shakes its object along a curve, in every physics step.</summary>
public abstract class Shake : Component
{
    Curve? curve;
    Vector3 strength;
    float time;
    bool loops;

    /// <param name="_strength">Multiplies the curve's value for each axis.</param>
    public void Play(Curve _curve, Vector3 _strength, bool loop = false) => (curve, strength, loops, time) = (_curve, _strength, loop, 0);

    public void Stop() => curve = null;

    protected override void FixedUpdate()
    {
        if (curve == null) return;
        Apply(curve.At(time) * strength);
        time += Clock.StepTime;
        if (time < curve.Keys[^1].Time) return;
        if (loops) time = 0;
        else Stop();
    }

    protected abstract void Apply(Vector3 offset);
}

/// <summary>Shakes the place, also while the object moves. The last offset stays until the next shake removes it.</summary>
public sealed class CameraShake : Shake
{
    Vector3 last;

    protected override void Apply(Vector3 offset)
    {
        Object.LocalPosition += offset - last;
        last = offset;
    }
}

/// <summary>Shakes the angles around those that the object had at first.</summary>
public sealed class CameraShakeAngle : Shake
{
    Vector3 rest;

    protected override void OnStart() => rest = Object.LocalEuler;
    protected override void Apply(Vector3 offset) => Object.LocalEuler = rest + offset;
}
