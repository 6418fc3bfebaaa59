namespace FiveLanes.Game;

public enum EPHY_OBSTACLE_TYPE { Box, Traffic_Cones, Gungo, AnimObstacle, AnimalObstacle, AnimalCarObstacle }

/// <summary>An obstacle that a car knocks away.</summary>
public class PhyObstacle : XCObstacleBase
{
    [Template] public EPHY_OBSTACLE_TYPE PhyOBstacleType;
    /// <summary>Speed that the car loses.</summary>
    [Template] public float ReductionVelocity;

    protected Volume? mCollider;

    public PhyObstacle() => pItemType = EItemType.PhyObstacle;

    protected override void OnInit()
    {
        base.OnInit();
        mCollider ??= Object.Get<Volume>();
        if (mCollider != null) mCollider.Enabled = true;
    }
}
