namespace FiveLanes.Game;

/// <summary>A car that drives on ahead.</summary>
public class AnimObstacleReal : PhyObstacle
{
    public int mCarSpeed = 30;

    /// <summary>Factors that turn the speed into units a second.</summary>
    public float timeMul = 0.1f, forwardMul = 1;

    public AnimObstacleReal()
    {
        PhyOBstacleType = EPHY_OBSTACLE_TYPE.AnimalCarObstacle;
        pItemType = EItemType.AnimalsCar;
    }

    protected override void OnItemUpdate(float deltaTime)
    {
        base.OnItemUpdate(deltaTime);
        if (Ahead is { } ahead && IsDriving(ahead)) Object.Position += mCarSpeed * forwardMul * timeMul * deltaTime * Vector3.UnitZ;
    }

    protected virtual bool IsDriving(float ahead) => true;
}
