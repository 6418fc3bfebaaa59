namespace FiveLanes.Game;

/// <summary>What the runner must not run into.</summary>
public abstract class XCObstacleBase : XCItemBase
{
    protected XCObstacleBase() => pItemType = EItemType.Obstacle;

    protected override void OnRecycle() => mIsActive = false;
}
