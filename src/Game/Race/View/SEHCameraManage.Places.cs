namespace FiveLanes.Game;

// Other ways to place the camera: rising with a high jump, turned to the player, or anywhere.
public sealed partial class SEHCameraManage
{
    /// <summary>Height of the player from which on the camera rises with him.</summary>
    const float LiftFrom = 6;

    const float LookRate = 6, GroundReach = 1000;

    /// <summary>The camera's own height while it may rise with the player.</summary>
    float? liftBase;

    bool looksAtTarget;

    /// <summary>Rises with the player in a high jump, unless an eased move runs.</summary>
    public void StartDoubleJumpCamera() => liftBase = pCameraParent.LocalPosition.Y;

    public void CloseDoubleJumpCamera()
    {
        if (liftBase == null) return;
        liftBase = null;
        ResetCameraMove(3);
    }

    void LiftLogic()
    {
        if (liftBase is not { } rest || place.Goal != null || turn.Goal != null || pSmoothFollow.pTarget is not { } player) return;
        if (Rays.First(player.Position, -Vector3.UnitY, GroundReach, 1 << Mover.Ground, player) is not { } ground) return;
        var above = player.Position.Y - ground.Point.Y - LiftFrom;
        if (above > 0) pCameraParent.LocalPosition = pCameraParent.LocalPosition with { Y = rest + above };
    }

    /// <summary>Keeps turning towards the player.</summary>
    public void SetIsLookAt(bool _b) => looksAtTarget = _b;

    /// <summary>The angles with which the camera would look at the player.</summary>
    public Vector3 GetLookTargetAngle() => Turn.ToEuler(LookTurn);

    Quaternion LookTurn => pSmoothFollow.pTarget is { } player ? Turn.Towards(player.Position - pCameraParent.Position) : pCameraParent.Rotation;

    void LookLogic()
    {
        if (looksAtTarget) pCameraParent.Rotation = Quaternion.Lerp(pCameraParent.Rotation, LookTurn, Share(LookRate));
    }

    /// <summary>Moves up or down only.</summary>
    public void StartCamereMovePosY(float _y, float _timeMultiple) =>
        StartCameraMove(true, pCameraParent.LocalPosition with { Y = _y }, false, default, _timeMultiple);

    /// <summary>Stays where the eased move has brought it.</summary>
    public void CloseCameraMove()
    {
        place.Stop();
        turn.Stop();
    }

    /// <summary>Brings the camera to its height over the player at once, without the soft rise.</summary>
    public void SetCameraHeight() => pSmoothFollow.SetMomentWantedHeight();

    /// <summary>Place, angles and scale, to be put back by <see cref="SetCameraTransformData"/>.</summary>
    public Vector3[] GetCurCameraTransformData() => [pCameraParent.Position, pCameraParent.Euler, pCameraParent.LocalScale];

    public void SetCameraTransformData(Vector3[] _data) =>
        (pCameraParent.Position, pCameraParent.Euler, pCameraParent.LocalScale) = (_data[0], _data[1], _data[2]);

    /// <param name="_lPos">In the world.</param>
    public void SetCameraLocalPos(Vector3 _lPos) => pCameraParent.Position = _lPos;
    public void SetCameralocalAngles(float _y) => pCameraParent.LocalEuler = pCameraParent.LocalEuler with { Y = _y };
    public void SetCameraAnglesX(float _x) => pCameraParent.LocalEuler = pCameraParent.LocalEuler with { X = _x };

    /// <summary>One step nearer to the usual pitch.</summary>
    public void ReSetCameraLerpAnglesX(float _time)
    {
        // The short way round: angles read back from 0 to 360.
        var left = MathF.IEEERemainder(turn.Rest.X - pCameraParent.LocalEuler.X, 360);
        SetCameraAnglesX(pCameraParent.LocalEuler.X + left * Share(_time));
    }
}
