namespace FiveLanes.Game;

/// <summary>Makes and moves the sandbox's figure.</summary>
public sealed class LocalHeroManager : SystemBase
{
    const string RES_PATH = "Prefabs/MyLocal/LocalPoint";

    public static LocalHeroManager Instance => World.Current.Single<LocalHeroManager>();

    public LocalHero? pLocalHero { get; private set; }

    protected override void OnSystemInit()
    {
        pLocalHero = LocalUIInterface.Make(RES_PATH)?.Add<LocalHero>();
        pLocalHero?.Init();
    }

    protected override void OnSystemUpdate(float deltaTime) => pLocalHero?.OnUpdate(deltaTime);
}

/// <summary>
/// Runs along z, stays close to the ground below its feet and leans with it, even upside down. W and S make it faster
/// and slower, A and D send it sideways.
/// </summary>
public sealed class LocalHero : Component, IInputControl
{
    const float RayLength = 1000;

    /// <summary>Distance to the ground; outside these limits it is corrected by a unit a second.</summary>
    const float Nearest = 1, Farthest = 1.2f;

    /// <summary>Closer to the ground's angle than this it takes that angle; degrees.</summary>
    const float mRayAngleOff = 0.1f;

    // Ten of them are a unit a second
    const int mForwardStep = 10, mForwardLowerMul = 40, mForwardUpperLimit = 200;

    static readonly (Key Key, EInputKey Input)[] Keys =
        [(Key.A, EInputKey.Left), (Key.D, EInputKey.Right), (Key.W, EInputKey.Forward), (Key.S, EInputKey.Back)];

    int mForwardCurMul = 60;

    /// <summary>Speed sideways, in the direction in which the figure leaned when the key was pressed.</summary>
    Vector3 mLRMoveV3;

    /// <summary>Degrees that it leans.</summary>
    public float GetZAngle => Object.Euler.Z;

    /// <summary>Its own way down.</summary>
    public Vector3 pGroundNormal => Leaning(-Vector3.UnitY);

    Vector3 Leaning(Vector3 way) => Vector3.Transform(way, Turn.FromEuler(0, 0, GetZAngle));

    public void Init()
    {
        if (LocalPathManager.Instance.pLocalPaht?.FristStartPoint is { } start) (Object.Position, Object.Rotation) = (start.Position, start.Rotation);
        InputManager.Instance.RegisterNotify(this);
    }

    protected override void OnDestroyed() => InputManager.Instance.UnregisterNotify(this);

    public void OnUpdate(float deltaTime)
    {
        ReportKey();
        AttachedPlane(deltaTime);
        CenterGravity(deltaTime);
        Object.Position += mForwardCurMul / 10f * deltaTime * Vector3.UnitZ + mLRMoveV3 * deltaTime;
    }

    /// <summary>Reports one change a frame.</summary>
    void ReportKey()
    {
        var keys = World.Current.Keys;
        foreach (var (key, input) in Keys)
            if (keys.IsReleased(key)) { InputManager.Instance.OnKeyUp(input); return; }
            else if (keys.IsPressed(key)) { InputManager.Instance.OnKeyDown(input); return; }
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

    public void OnKeyDown(EInputKey key)
    {
        switch (key)
        {
            case EInputKey.Left: GoSideways(-Vector3.UnitX); break;
            case EInputKey.Right: GoSideways(Vector3.UnitX); break;
            case EInputKey.Forward: mForwardCurMul = mForwardCurMul <= mForwardUpperLimit ? mForwardCurMul + mForwardStep : mForwardUpperLimit; break;
            case EInputKey.Back: mForwardCurMul = mForwardCurMul < mForwardLowerMul ? mForwardUpperLimit : mForwardCurMul - mForwardStep; break;
        }
    }

    /// <summary>A figure that moves the other way stops first.</summary>
    void GoSideways(Vector3 side) => mLRMoveV3 = mLRMoveV3 == Leaning(-side) ? default : Leaning(side);

    public void OnKeyPress(EInputKey key) { }
    public void OnKeyUp(EInputKey key) { }
}
