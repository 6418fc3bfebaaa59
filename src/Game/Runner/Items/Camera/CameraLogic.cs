namespace FiveLanes.Game;

/// <summary>A way to move a camera, and the shakes that all ways share.</summary>
/// <param name="weight">See <see cref="CameraObject.AttachCameraLogic"/>.</param>
public abstract class CameraLogic(ECamLogicType logicType, float weight) : LogicBase
{
    // How far a shake goes to each side: units and degrees.
    const float ShakeMove = 0.25f, ShakeTurn = 0.2f, HitShakeMove = 0.5f, HitShakeTurn = 0.5f;
    const float HitShakeTime = 0.3f;

    bool mIsShaking;
    float mHitShakeTimeLeft;

    protected Vector3 mShakeOffset, mShakeRotOffset;

    public ECamLogicType pCamLogicType => logicType;
    public float pWeight => weight;
    public CameraObject? pAttachCamera { get; private set; }
    protected Camera? Camera => pAttachCamera?.pCamera;

    public void AttachCamera(CameraObject cam) => pAttachCamera = cam;

    /// <summary>Shakes the camera until it is stopped or the logic begins again.</summary>
    public void Shake() => mIsShaking = true;
    public void StopShake() => mIsShaking = false;
    public void HitShake() => mHitShakeTimeLeft = HitShakeTime;

    /// <summary>Takes over where another logic has left the camera.</summary>
    public virtual void PostCameraData(ParamTable pt) { }

    protected override void OnActive() => mIsShaking = false;

    protected override void OnLogicUpdate(float deltaTime)
    {
        var (move, turn) = deltaTime == 0 ? (0, 0)
            : mHitShakeTimeLeft > 0 ? (HitShakeMove, HitShakeTurn)
            : mIsShaking ? (ShakeMove, ShakeTurn) : (0, 0);
        (mShakeOffset, mShakeRotOffset) = (Anywhere(move), Anywhere(turn));
        mHitShakeTimeLeft -= deltaTime;
    }

    static Vector3 Anywhere(float reach) => reach == 0 ? Vector3.Zero : new(RandomHelper.GetRandom(-reach, reach), RandomHelper.GetRandom(-reach, reach), 0);

    /// <summary>A part of the way from one value to another, never past it.</summary>
    protected static float Ease(float from, float to, float share) => float.Lerp(from, to, Math.Clamp(share, 0, 1));
}
