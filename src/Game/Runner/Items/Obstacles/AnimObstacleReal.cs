namespace FiveLanes.Game;

/// <summary>A car that drives on ahead.</summary>
public class AnimObstacleReal : PhyObstacle
{
    public int mCarSpeed = 30;

    /// <summary>What they make of the speed: units a second.</summary>
    public float timeMul = 0.1f, forwardMul = 1;

    public AnimObstacleReal()
    {
        PhyOBstacleType = EPHY_OBSTACLE_TYPE.AnimalCarObstacle;
        pItemType = EItemType.AnimalsCar;
    }

    protected override void OnItemUpdate(float deltaTime)
    {
        base.OnItemUpdate(deltaTime);
        if (PlayerCar is { } car && IsDriving(car)) Object.Position += mCarSpeed * forwardMul * timeMul * deltaTime * Vector3.UnitZ;
    }

    protected virtual bool IsDriving(HostPlayerCar car) => true;
}

/// <summary>Waits for the player's car first.</summary>
public sealed class AnimCarObstacle : AnimObstacleReal
{
    /// <summary>How far ahead of the player's car it starts.</summary>
    public float StartUpDictance = 150;

    bool mStarted;

    public AnimCarObstacle()
    {
        forwardMul = 2;
        PhyOBstacleType = EPHY_OBSTACLE_TYPE.Box;
        pItemType = EItemType.PhyObstacle;
    }

    protected override void OnInit()
    {
        base.OnInit();
        mStarted = false;
    }

    protected override bool IsDriving(HostPlayerCar car) => mStarted |= Object.Position.Z - car.GetCarPosition().Z < StartUpDictance;
}
