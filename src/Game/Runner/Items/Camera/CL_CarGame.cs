namespace FiveLanes.Game;

/// <summary>Close behind the car: farther in boosts and jumps; on paths and in the air it turns with it.</summary>
public sealed class CL_CarGame() : CL_ScaneBase(ECamLogicType.CarGame, 1)
{
    public enum ECAR_CAM_TYPE { Normal, Drift, DownThrust }

    // Behind and above the car, in units; the last one is the part of the remaining way that is covered in a second.
    const float NormalDistance = 12.5f;
    const float N2OHeight = 12;
    const float JumpingDistance = 18, JumpingHeight = 10, JumpingFollowSpeed = 3.5f;
    const float DriftDistance = 14, DriftHeight = 11;
    const float DownThrustDistance = 22, DownThrustHeight = 14;

    /// <summary>Degrees down.</summary>
    static readonly Vector3 CameraRotAngle = new(29, 0, 0);

    ECAR_CAM_TYPE mCamType;
    Quaternion mCamRot = Quaternion.Identity;
    float mTargetFollowSpeed = FollowSpeed;

    /// <summary>Where the camera is, seen from the car: gliding to a new place it still goes along, however fast the car shoots off.</summary>
    Vector3 mCurrentPos;

    /// <summary>Seconds since the type changed: during the first one the camera glides to its new place.</summary>
    float mCameraChangeTimePass;

    protected override void OnActive()
    {
        base.OnActive();
        mCamType = ECAR_CAM_TYPE.Normal;
        mCameraChangeTimePass = RoadDefine.CAMERA_CHANGE_TIME;
    }

    /// <summary>Its state counts only while the player drives it.</summary>
    static HostCarAI? Car => CarManager.Instance.pHostPlayerCar is { } host && host == Traveller.Current ? host.pHostCarAI : null;

    protected override void CalculateCameraPos(float deltaTime)
    {
        if (Camera is not { } camera || Traveller.Current?.Body is not { } target) return;
        var car = Car;
        var type = car switch
        {
            { pIsPathing: true } => ECAR_CAM_TYPE.Drift,
            { pIsDownThrust: true } => ECAR_CAM_TYPE.DownThrust,
            _ => ECAR_CAM_TYPE.Normal,
        };
        mCameraChangeTimePass += deltaTime;
        ChangeCameraType(type);

        var (distance, height) = type switch
        {
            ECAR_CAM_TYPE.Drift => (DriftDistance, DriftHeight),
            ECAR_CAM_TYPE.DownThrust => (DownThrustDistance, DownThrustHeight),
            _ => NormalPlace(car),
        };
        var share = Math.Clamp(mTargetFollowSpeed * deltaTime, 0, 1);
        mCurrentDistance = Ease(mCurrentDistance, distance, share);
        mCurrentHeight = Ease(mCurrentHeight, height, share);
        mCamRot = Quaternion.Lerp(mCamRot, type == ECAR_CAM_TYPE.Normal ? Quaternion.Identity : target.Rotation, share);

        var place = Vector3.Transform(new Vector3(0, mCurrentHeight, -mCurrentDistance) + mShakeOffset, mCamRot);
        if (type == ECAR_CAM_TYPE.DownThrust) place.X -= target.Position.X;
        mCurrentPos = Vector3.Lerp(mCurrentPos, place, Math.Min(mCameraChangeTimePass / RoadDefine.CAMERA_CHANGE_TIME, 1));
        camera.Object.Position = target.Position + mCurrentPos;
        camera.Object.Rotation = mCamRot * Turn.FromEuler(CameraRotAngle + mShakeRotOffset);
        DashFOV(deltaTime);
    }

    /// <summary>Begins the glide to another place. In each tick the car's state decides which.</summary>
    public void ChangeCameraType(ECAR_CAM_TYPE type)
    {
        if (type != mCamType) (mCamType, mCameraChangeTimePass) = (type, 0);
    }

    protected override void DashFOV(float deltaTime) => EaseFOV(Car?.IsSmallDash() == true ? MaxFOV : MinFOV, deltaTime);

    (float Distance, float Height) NormalPlace(HostCarAI? car)
    {
        var (boosted, jumping) = (car?.pN2OLogic.pIsActive == true, car?.pIsTrampoline == true);
        mTargetFollowSpeed = jumping && !boosted ? JumpingFollowSpeed : FollowSpeed;
        if (boosted) return (MaxDistance, jumping ? JumpingHeight : N2OHeight);
        return jumping ? (JumpingDistance, JumpingHeight) : (NormalDistance, MinHeight);
    }
}
