namespace FiveLanes.Game;

// Speed, lanes, and flying off after a crash.
public abstract partial class CarAIBase
{
    protected const float DownLength = 1000;

    /// <summary>The ray for the ground begins this far above the car's nose.</summary>
    const float PickHeight = 10;

    /// <summary>Swings of the body, one after the other: degrees and seconds. After the last one it is straight again.</summary>
    static readonly (float Angle, float Time)[] CarSwing =
    [
        (RoadDefine.CAR_ROTATE_FIRST_STEP, RoadDefine.CAR_ROTATE_FIRST_TIME), (RoadDefine.CAR_ROTATE_SECOND_STEP, RoadDefine.CAR_ROTATE_SECOND_TIME),
        (RoadDefine.CAR_ROTATE_THIRD_STEP, RoadDefine.CAR_ROTATE_THIRD_TIME), (RoadDefine.CAR_ROTATE_FOURTH_STEP, RoadDefine.CAR_ROTATE_FOURTH_TIME),
    ], PlaneSwing =
    [
        (RoadDefine.PLANE_ROTATE_FIRST_STEP, RoadDefine.PLANE_ROTATE_FIRST_TIME), (RoadDefine.PLANE_ROTATE_SECOND_STEP, RoadDefine.PLANE_ROTATE_SECOND_TIME),
    ];

    // Degrees a second of a car that flies off, and the part of the power that throws it to a side.
    const float FlySpin = 30, FlySide = 0.8f;

    float mCurrentAccVelocity, mCurrentAccTime;

    // Speed added by a hit from behind, speed taken by an obstacle, and the seconds since then; both fade.
    float mCrashCarVelocityAddition, mCrashTime, mReductionVelocity, mReductionTime;
    float mCrashToEndTimePass;

    /// <summary>Since the last wish for another lane, at which the body swings.</summary>
    float mRotateTimePass;

    Vector3 mHitAwayDir;
    float mRotAngle;

    /// <summary>x of the car on its way to its lane.</summary>
    protected Vector3 mMovingVector;

    /// <summary>Seconds of falling.</summary>
    protected float mGravityTimePass;

    public Vector3 pCurrentVelocity { get; protected set; }
    public Vector3 pGroundPoint { get; protected set; }
    public Vector3 pGroundNormal { get; protected set; } = Vector3.UnitY;

    /// <summary>Speed, squared.</summary>
    public float GetVelocity() => pCurrentVelocity.LengthSquared();
    public float GetRealVelocity() => pCurrentVelocity.Length();

    /// <summary>Speed that the car's own engine gives.</summary>
    public float pCurrentAccVelocity
    {
        get => mCurrentAccVelocity;
        set
        {
            if (mCurrentAccVelocity < Data.MaxSpeed && value >= Data.MaxSpeed) NotifyCarStateEnter(ECarState.MaxSpeed);
            mCurrentAccVelocity = value;
        }
    }

    void ResetDriving()
    {
        pCurrentVelocity = pGroundPoint = mHitAwayDir = Vector3.Zero;
        pGroundNormal = Vector3.UnitY;
        mCurrentAccVelocity = mCrashCarVelocityAddition = mCrashTime = mRotAngle = 0;
        mCrashToEndTimePass = mGravityTimePass = 0;
        mRotateTimePass = float.PositiveInfinity;
        mCurrentAccTime = Data.MinSpeed / Data.MaxSpeed * Data.TotalAccTime;
        mPathList.Clear();
        ResetChecker(Car.Position);
    }

    /// <summary>Puts the car into the lane at a place, at once.</summary>
    public void ResetChecker(Vector3 pos)
    {
        pRoadChecker.ResetRoadPos(pos);
        mMovingVector.X = LaneX;
    }

    protected float LaneX => RoadDefine.ROAD_SIDE_WIDTH * pRoadChecker.pCurrentIndex;

    /// <param name="side">-1 left, 1 right, 0 none.</param>
    public virtual void ChangeLine(int side)
    {
        if ((pIsPathing || pRoadChecker.CanGoOnChange(mMovingVector, side)) && pRoadChecker.ChangeSide(side)) pCarMotion = ECAR_MOTION.ChangeLine;
        mRotateTimePass = 0;
    }

    /// <summary>Takes away speed that the car has gained: 0 all of it, 1 nothing.</summary>
    public void ReductionSpeed(float accReduction) => mCurrentAccTime *= accReduction;

    public void AddCrashVelocity(Vector3 addition)
    {
        mCrashCarVelocityAddition += addition.Z;
        mCrashTime = 0;
    }

    public void AddReductionVelocity(float v)
    {
        if (v < 0.01f || IsInvicibleState()) return;
        mReductionVelocity += v;
        mReductionTime = 0;
    }

    protected virtual void Process_PhyPick()
    {
        if (pAttachCar.pFwdPickPoint is { } nose && Look(nose.Position + PickHeight * Vector3.UnitY, -Vector3.UnitY, LayerDefine.LAYER_GROUND_INDEX) is { } ground)
            (pGroundPoint, pGroundNormal) = (ground.Point, ground.Normal);
    }

    protected RayHit? Look(Vector3 from, Vector3 way, int layer, float length = DownLength) => Rays.First(from, way, length, 1 << layer, Car);

    protected virtual void CalculateSpeed(float deltaTime)
    {
        if (pIsMagnet && (mMagnetTimePass += deltaTime) >= RoadDefine.CAR_MAGNET_TIME)
        {
            pIsMagnet = false;
            NotifyCarStateExit(ECarState.Magnet);
        }
        // Without fuel it rolls out along the same curve.
        mCurrentAccTime = Math.Clamp(mCurrentAccTime + (pIsAlive ? deltaTime : -deltaTime), 0, Data.TotalAccTime);
        pCurrentAccVelocity = Easing.InOutQuad(mCurrentAccTime, Data.TotalAccTime, 1, 0) * Data.MaxSpeed;

        mCrashCarVelocityAddition = Fade(mCrashCarVelocityAddition, mCrashTime += deltaTime, RoadDefine.CAR_COLLISION_ADDITION_REDUCTION_TIME);
        mReductionVelocity = Fade(mReductionVelocity, mReductionTime += deltaTime, RoadDefine.OBSTACLE_REDUCTION_TIME);
        var speed = pCurrentAccVelocity + mCrashCarVelocityAddition + pN2OLogic.pCurrentN2OPower - mReductionVelocity;
        pCurrentVelocity = pCurrentVelocity with { Z = Math.Max(speed, 0) };
    }

    /// <summary>Without hit points it stands.</summary>
    protected virtual void CalculateHp(float deltaTime)
    {
        if (!pIsHpAlive) pCurrentVelocity *= Vector3.UnitY;
        NotifyCarHpAliveOrDead(pIsHpAlive);
    }

    static float Fade(float speed, float time, float total) => float.Lerp(speed, 0, Math.Min(time / total, 1));

    /// <summary>Moves on towards the middle of its lane.</summary>
    protected virtual void Process_ChangeLine(float deltaTime)
    {
        var way = LaneX - mMovingVector.X;
        var speed = MathF.CopySign(Math.Min(MathF.Abs(way / RoadDefine.ROAD_CHANGE_LINE_TIME), RoadDefine.CHANGE_LINE_MAX_SPEED), way);
        PlayCarRotateAnim(deltaTime);
        pCurrentVelocity = pCurrentVelocity with { X = speed };
        mMovingVector.X += speed * deltaTime;
    }

    /// <summary>A car swings its tail in a change of lane, a plane leans.</summary>
    void PlayCarRotateAnim(float deltaTime)
    {
        if (pAttachCar.pCarRoot is not { } root || pIsPathing) return;
        mRotateTimePass += deltaTime;
        var angles = root.LocalEuler;
        root.LocalEuler = pVehicle == EVehicle.Car ? new(angles.X, Swing(angles.Y, CarSwing), 0) : new(angles.X, 0, Swing(angles.Z, PlaneSwing));
    }

    float Swing(float angle, (float Angle, float Time)[] steps)
    {
        var side = pRoadChecker.pLastChangeSide < 0 ? -1 : 1;
        var time = mRotateTimePass;
        foreach (var step in steps)
        {
            if (time <= step.Time) return angle + MathLib.WrapAngle(side * step.Angle - angle) * time / step.Time;
            time -= step.Time;
        }
        return 0;
    }

    // Crash

    /// <summary>Throws the car off the road in a high arc.</summary>
    /// <param name="crashPoint">Where it was hit, seen from the car.</param>
    /// <param name="power">Speed.</param>
    public void CarCrash(Vector3 crashPoint, float power)
    {
        pCarMotion = ECAR_MOTION.FlyAway;
        SetCollider(false);
        var way = crashPoint == Vector3.Zero ? crashPoint : Vector3.Normalize(crashPoint);
        mHitAwayDir = new Vector3(-way.X, 1, -way.Z) * power;
        mRotAngle = FlySpin;
        if (way.Z < RoadDefine.BACK_SIDE_COLLISION_DOT) mHitAwayDir.Y = MathLib.Sign(RandomHelper.GetRandom(-1f, 1f)) * power;
        else if (crashPoint.X >= 0) mHitAwayDir.X = -FlySide * power;
        else (mHitAwayDir.X, mRotAngle) = (FlySide * power, -FlySpin);
    }

    void Process_FlyAway(float deltaTime)
    {
        mCrashToEndTimePass += deltaTime;
        mGravityTimePass += deltaTime / 2;
        Car.Position += mHitAwayDir * deltaTime - RoadDefine.CAR_GRAVITY * mGravityTimePass * Vector3.UnitY;
        Car.LocalRotation *= Turn.FromEuler(new Vector3(mRotAngle * deltaTime));
        if (mCrashToEndTimePass >= RoadDefine.CAR_CRASH_TO_END_TIME) KillTheCar();
    }
}
