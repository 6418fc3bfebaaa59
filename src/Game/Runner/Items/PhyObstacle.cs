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

    /// <summary>Up and on ahead, a little to a side: the way for <see cref="XCItemBase.HitAway"/>.</summary>
    public static Vector3 RandomWay()
    {
        var side = RandomHelper.GetRandom(-0.5f, 0.5f);
        return new(side + MathF.CopySign(0.2f, side), 1.1f, 1.7f);
    }

    protected override void OnInit()
    {
        base.OnInit();
        mCollider ??= Object.Get<Volume>();
        if (mCollider != null) mCollider.Enabled = true;
    }
}
