namespace FiveLanes.Game;

/// <summary>Traffic: drives on in its lane. A car that runs into it from behind throws it off the road.</summary>
public class ObstacleCarAI : CarAIBase
{
    /// <summary>Speed with which it is thrown off the road.</summary>
    public const float CrashPower = 80;

    /// <summary>It stops so far before what stands in its lane, and brakes from twice as far.</summary>
    const float Gap = 8;

    /// <summary>Where another car last hit it from behind, seen from the car.</summary>
    Vector3 mHitPoint;

    protected override void OnActive()
    {
        base.OnActive();
        mHitPoint = Vector3.Zero;
    }

    protected override void Process_ChangeLine(float deltaTime)
    {
        base.Process_ChangeLine(deltaTime);
        var to = Car.Position + DLGameGlobalData.Instance.OBcarSpeedMul * Room * deltaTime * Vector3.Transform(pCurrentVelocity, Car.Rotation);
        Car.Position = to with { X = mMovingVector.X };
    }

    /// <summary>Share of its speed that the road ahead allows.</summary>
    float Room => pAttachCar.pFwdPickPoint is { } nose && Look(nose.Position, Vector3.UnitZ, LayerDefine.LAYER_OBSTACLE_INDEX, 2 * Gap) is { } ahead
        ? Math.Max(ahead.Distance / Gap - 1, 0) : 1;

    /// <summary>Crashes when there is no lane on that side.</summary>
    public override void ChangeLine(int side)
    {
        if (!pRoadChecker.CanGoOnChange(mMovingVector, side)) return;
        if (side < 0 ? pRoadChecker.IsMaxLeftSide() : side > 0 && pRoadChecker.IsMaxRightSide()) pAttachCar.CarCrash(mHitPoint, CrashPower);
        else base.ChangeLine(side);
    }

    protected override void OnCollisionFront(Vector3 toLocalPos, CollisionData cd)
    {
        if (cd.mTargetCarBase is HostPlayerCar { pCarAI: var player } && player.IsInvicibleState()) pAttachCar.CarCrash(toLocalPos, player.pCurrentAccVelocity);
        else base.OnCollisionFront(toLocalPos, cd);
    }

    protected override void OnCollisionBack(Vector3 toLocalPos, CollisionData cd)
    {
        mHitPoint = toLocalPos;
        if (cd.mTargetCarBase is HostPlayerCar) pAttachCar.CarCrash(toLocalPos, CrashPower);
        else base.OnCollisionBack(toLocalPos, cd);
    }

    /// <summary>How far it is ahead of the player's car; nothing without one.</summary>
    protected float? Lead => Car.Position.Z - CarManager.Instance.pHostPlayerCar?.GetCarPosition().Z;
}
