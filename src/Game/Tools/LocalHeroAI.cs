namespace FiveLanes.Game;

/// <summary>Runs along z, stays close to the ground below its feet and leans with it, even upside down.</summary>
public abstract class LocalHeroAI : Component
{
    const float RayLength = 1000;

    /// <summary>Distance to the ground; outside these limits it is corrected by a unit a second.</summary>
    const float Nearest = 1, Farthest = 1.2f;

    /// <summary>Closer to the ground's angle than this it takes that angle; degrees.</summary>
    const float mRayAngleOff = 0.1f;

    // Ten of them are a unit a second
    const int mForwardStep = 10, mForwardLowerMul = 40, mForwardUpperLimit = 200;

    int mForwardCurMul = 60;

    /// <summary>Speed sideways, in the direction in which the figure leaned when it began.</summary>
    Vector3 mLRMoveV3;

    /// <summary>Degrees that it leans.</summary>
    public float GetZAngle => Object.Euler.Z;

    /// <summary>The turn by which it leans.</summary>
    public Quaternion GetRotateAngle => Turn.FromEuler(0, 0, GetZAngle);

    public float GetXHorizontal => Object.Position.X;

    /// <summary>Its own way down.</summary>
    public Vector3 pGroundNormal => Vector3.Transform(-Vector3.UnitY, GetRotateAngle);

    public void EachUpdate(float deltaTime)
    {
        AttachedPlane(deltaTime);
        CenterGravity(deltaTime);
        Object.Position += mForwardCurMul / 10f * deltaTime * Vector3.UnitZ + mLRMoveV3 * deltaTime;
    }

    RayHit? Below => Rays.First(Object.Position, pGroundNormal, RayLength, 1 << Mover.Ground, Object);

    void AttachedPlane(float deltaTime)
    {
        if (Below is not { } ground) return;
        if (ground.Distance > Farthest) Object.Position += pGroundNormal * deltaTime;
        else if (ground.Distance < Nearest) Object.Position -= pGroundNormal * deltaTime;
    }

    void CenterGravity(float deltaTime)
    {
        if (Below is not { } ground) return;
        var (own, other) = (Object.LocalEuler.Z, ground.Object.Euler.Z);
        Object.Euler = new(0, 0, Math.Abs(own - other) > mRayAngleOff ? float.Lerp(own, other, Math.Min(1, deltaTime)) : other);
    }

    public void ChangeLeft() => GoSideways(-Vector3.UnitX);
    public void ChangeRight() => GoSideways(Vector3.UnitX);

    /// <summary>A figure that moves the other way stops first.</summary>
    void GoSideways(Vector3 side)
    {
        var lean = GetRotateAngle;
        mLRMoveV3 = mLRMoveV3 == Vector3.Transform(-side, lean) ? default : Vector3.Transform(side, lean);
    }

    public void ChangeForward() => mForwardCurMul = mForwardCurMul <= mForwardUpperLimit ? mForwardCurMul + mForwardStep : mForwardUpperLimit;

    /// <summary>The slowest becomes the fastest.</summary>
    public void ChangeBack() => mForwardCurMul = mForwardCurMul < mForwardLowerMul ? mForwardUpperLimit : mForwardCurMul - mForwardStep;
}
