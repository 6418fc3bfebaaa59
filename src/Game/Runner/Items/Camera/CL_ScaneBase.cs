namespace FiveLanes.Game;

/// <summary>Behind and above the player, in the middle of the road.</summary>
public abstract class CL_ScaneBase(ECamLogicType logicType, float weight) : CameraLogic(logicType, weight)
{
    protected const float MinFOV = 55, MaxFOV = 65;

    // Parts of the remaining way that are covered in a second.
    protected const float FollowSpeed = 5, FollowFOVSpeed = 2.5f;

    /// <summary>Behind and above.</summary>
    protected const float MaxDistance = 15, MinHeight = 11;

    /// <summary>Degrees down, at the start of the road and farther on.</summary>
    const float StartPitch = 21.11779f, Pitch = 15.11779f;

    /// <summary>A longer frame counts as this.</summary>
    const float LongestFrame = 0.3f;

    protected float mCurrentDistance, mCurrentHeight;
    Vector3 mCurrentPos;

    protected override void OnActive()
    {
        base.OnActive();
        if (Camera != null) Camera.Enabled = true;
        mCurrentDistance = mCurrentHeight = 0;
        mCurrentPos = Vector3.Zero;
    }

    protected override void OnLogicUpdate(float deltaTime)
    {
        base.OnLogicUpdate(deltaTime);
        CalculateCameraPos(Math.Min(deltaTime, LongestFrame));
    }

    /// <summary>Moves the camera.</summary>
    protected virtual void CalculateCameraPos(float deltaTime)
    {
        if (Traveller.Current?.Body is not { } target) return;
        FollowTarget(target.Position, deltaTime);
        DashFOV(deltaTime);
    }

    /// <param name="vr">The place to follow.</param>
    protected virtual void FollowTarget(Vector3 vr, float deltaTime)
    {
        if (Camera is not { } camera) return;
        var share = Math.Clamp(FollowSpeed * deltaTime, 0, 1);
        mCurrentDistance = Ease(mCurrentDistance, MaxDistance, share);
        mCurrentHeight = Ease(mCurrentHeight, MinHeight, share);
        var place = Vector3.Lerp(mCurrentPos + mShakeOffset, vr + new Vector3(0, mCurrentHeight, -mCurrentDistance), share);
        camera.Object.Position = mCurrentPos = place with { X = mCurrentPos.X };
        var rise = float.RadiansToDegrees(MathF.Atan2(place.Y, place.Z));
        camera.Object.Rotation = Turn.FromEuler(Pitch + Math.Clamp(rise, 0, StartPitch - Pitch), 0, 0);
    }

    /// <summary>Eases the width of the view, which a dash may change.</summary>
    protected virtual void DashFOV(float deltaTime) => EaseFOV(MinFOV, deltaTime);

    protected void EaseFOV(float target, float deltaTime)
    {
        if (Camera is { } camera) camera.FieldOfView = Ease(camera.FieldOfView, target, FollowFOVSpeed * deltaTime);
    }

    public override void PostCameraData(ParamTable pt)
    {
        mCurrentDistance = pt.GetFloat("Dis");
        mCurrentHeight = pt.GetFloat("Height");
        mCurrentPos = pt.GetVector3("CurPos");
    }
}

public sealed class CL_Normal() : CL_ScaneBase(ECamLogicType.Normal, 1);
public sealed class CL_DivingBoard() : CL_ScaneBase(ECamLogicType.DivingBoard, 1.1f);
public sealed class CL_SuperRun() : CL_ScaneBase(ECamLogicType.SuperRun, 1.2f);
public sealed class CL_Fly() : CL_ScaneBase(ECamLogicType.Fly, 1.3f);
