namespace FiveLanes.Game;

public enum PlayType { Stop, Loop, Once }

/// <summary>Shakes its object along a curve, in every physics step.</summary>
public abstract class Shake : Component
{
    /// <summary>How fast the curve runs; 1 is as it was drawn.</summary>
    public float Speed = 1;

    PlayType mPlayType;
    Curve curve = null!;
    Vector3 directionStrength;
    float timer;

    /// <summary>Starts a shake.</summary>
    /// <param name="_dirStrength">Multiplies the curve's value for each axis.</param>
    public void SetData(PlayType _type, Vector3 _dirStrength, Curve _curve) => (mPlayType, directionStrength, curve, timer) = (_type, _dirStrength, _curve, 0);

    public void Stop() => mPlayType = PlayType.Stop;

    protected override void FixedUpdate()
    {
        if (mPlayType == PlayType.Stop) return;
        Apply(curve.At(timer * Speed) * directionStrength);
        timer += Clock.StepTime;
        if (timer * Speed < curve.Keys[^1].Time) return;
        if (mPlayType == PlayType.Loop) timer = 0;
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
