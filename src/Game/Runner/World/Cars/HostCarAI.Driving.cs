namespace FiveLanes.Game;

// How the car moves: along the ground, through the air, in the plane.
public sealed partial class HostCarAI
{
    /// <summary>Degrees a second.</summary>
    const float QuickestTurn = 480;

    protected override void CalculateSpeed(float deltaTime)
    {
        base.CalculateSpeed(deltaTime);
        UpdateJump(deltaTime);
        pCurrentVelocity = pCurrentVelocity.Z * Vector3.UnitZ + mTrampolineVelocity * RoadDefine.TRAMPOLINE_DIR_POWER;
        mCurrentRot = mReadyToTrampoline ? Turn.FromEuler(ReadyPitch, 0, 0) : pIsTrampoline ? TurnToLanding(deltaTime)
            : Turn.Towards(Vector3.Cross(Vector3.UnitX, pGroundNormal));

        var reference = mOnTrampoline || (pIsTrampoline && pIsAlive) ? mTrampolinePoint : pGroundPoint;
        pCurrentVelocity += Sink(Car.Position.Y - reference.Y, deltaTime) * Vector3.UnitY;
        NotifyCarAliveOrDead(!IsEmpty);
    }

    void UpdateJump(float deltaTime)
    {
        if (pIsTrampoline)
        {
            mTrampolineAccTimePass += deltaTime;
            mGravityTimePass += deltaTime;
            var strength = float.Lerp(RoadDefine.TRAMPOLINE_MIN_ADDITION, RoadDefine.TRAMPOLINE_MAX_ADDITION, Math.Min(mTrampolineAccTimePass / RoadDefine.TRAMPOLINE_ACC_TIME, 1));
            mTrampolineVelocity = strength - RoadDefine.CAR_GRAVITY * mGravityTimePass;
        }
        else if (mTrampolineVelocity >= OnGround)
        {
            mGravityTimePass += deltaTime;
            mTrampolineVelocity -= RoadDefine.CAR_GRAVITY * mGravityTimePass;
        }
    }

    /// <summary>The nose slowly turns to where the car will come down.</summary>
    Quaternion TurnToLanding(float deltaTime)
    {
        var nose = pAttachCar.pFwdPickPoint!.Position;
        var landing = Look(nose, RoadDefine.TRAMPOLINE_CHECK_GROUND_LIGHT, LayerDefine.LAYER_GROUND_INDEX) is { } ground ? Turn.Towards(ground.Point - nose) : Quaternion.Identity;
        return Quaternion.Slerp(Car.Rotation, landing, deltaTime);
    }

    /// <summary>The speed with which the car is pulled back to the height that it should have.</summary>
    float Sink(float height, float deltaTime)
    {
        if (!pIsFallDown) return -MathF.CopySign(Math.Min(MathF.Abs(height / PressHeight), RoadDefine.CAR_GRAVITY), height);
        if (MathF.Abs(height) <= OnGround) return mGravityTimePass = 0;
        mGravityTimePass += deltaTime;
        return height > 0 ? -RoadDefine.CAR_GRAVITY * FallPull * mGravityTimePass : RoadDefine.CAR_GRAVITY * RisePull * deltaTime;
    }

    protected override void Process_ChangeLine(float deltaTime)
    {
        base.Process_ChangeLine(deltaTime);
        if (pIsPathing) return;
        var from = Car.Position;
        if (mReadyToTrampoline) from.Y = mTrampolinePoint.Y;
        var to = from + Vector3.Transform(pCurrentVelocity, mCurrentRot) * deltaTime;
        if (pVehicle == EVehicle.Plane) to.Y = float.Lerp(to.Y, pGroundPoint.Y + PlaneHeight, PlaneRise * deltaTime);
        Move(new(mMovingVector.X, Math.Max(to.Y, pGroundPoint.Y), to.Z), deltaTime);
    }

    /// <summary>Over an edge and back on the ground the car tips; it never snaps from one slope to the next.</summary>
    void Move(Vector3 to, float deltaTime)
    {
        Car.Position = to;
        var (turn, most) = (Turn.Angle(Car.Rotation, mCurrentRot), QuickestTurn * deltaTime);
        Car.Rotation = turn <= most ? mCurrentRot : Quaternion.Slerp(Car.Rotation, mCurrentRot, most / turn);
    }

    // Jumps end on the ground, with two bounces

    protected override void Process_Trampoline()
    {
        mBounceTime = 0;
        if (pIsTrampoline) return;
        pIsTrampoline = true;
        NotifyCarStateEnter(ECarState.Trampoline);
    }

    protected override void Process_HitGround()
    {
        if (pIsTrampoline) Process_EndTrampoline();
        else if (pIsFallDown) Process_FallDown();
        else Bounce();
    }

    protected override void Process_HitAirPlatform()
    {
        if (pIsTrampoline) Process_EndTrampoline();
        else Bounce();
    }

    protected override void Process_EndTrampoline()
    {
        pIsTrampoline = false;
        mTrampolineAccTimePass = 0;
        NotifyCarStateExit(ECarState.Trampoline);
        Bounce();
    }

    protected override void Process_FallDown()
    {
        pIsFallDown = false;
        mBounceTime = 0;
        NotifyCarStateExit(ECarState.FallDown);
        Bounce();
    }

    void Bounce()
    {
        mGravityTimePass = 0;
        mTrampolineVelocity = mBounceTime < Bounces ? RoadDefine.TRAMPOLINE_BOUNCE_VEL[mBounceTime++] : 0;
    }

    // The plane

    public override void ChangeVehicle(EVehicle vehicle)
    {
        if (vehicle == pVehicle) return;
        var body = Listener?.OnVehicleChange(vehicle);
        var flies = vehicle == EVehicle.Plane;
        if (flies && (mSecondVehicle = body) != null)
        {
            mSecondVehicle.SetParent(pAttachCar.pCarRoot, keepPlace: false);
            (mSecondVehicle.LocalPosition, mSecondVehicle.LocalRotation) = (PlanePlace, Quaternion.Identity);
        }
        mSecondVehicle?.SetActive(flies);
        pDefaultVehicle?.SetActive(!flies);
        if (flies) Process_EnterDownThrust();
        else Process_ExitDownThrust();
        base.ChangeVehicle(vehicle);
    }

    /// <summary>The plane's boost lasts until it ends here.</summary>
    public void Process_EnterDownThrust()
    {
        if (pIsDownThrust) return;
        pIsDownThrust = true;
        pN2OLogic.Active();
        pN2OLogic.SetMaxN2OPower(RoadDefine.DOWN_THRUST_SPEED_ADDITION, RoadDefine.DOWN_THRUST_TOTAL_TIME);
        NotifyCarStateEnter(ECarState.DownThrust);
    }

    public void Process_ExitDownThrust()
    {
        if (!pIsDownThrust) return;
        pIsDownThrust = false;
        pN2OLogic.StopSpeedUp();
        NotifyCarStateExit(ECarState.DownThrust);
    }
}
