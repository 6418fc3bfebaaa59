namespace FiveLanes.Game;

/// <summary>Tells a car what touches its object.</summary>
public class CarBehaviour : Component
{
    public XCMCarBase? pAttachCarBase { get; private set; }

    public void AttachCarBase(XCMCarBase cb) => pAttachCarBase = cb;

    protected override void OnOverlapEnter(Volume own, Volume other) => pAttachCarBase?.AddCollisionData(new(other));
}

/// <summary>On the player's car.</summary>
public sealed class HostCarBehaviour : CarBehaviour;

/// <summary>On the traffic's templates: says how such a car behaves.</summary>
public sealed class ObstacleCarBehaviour : CarBehaviour
{
    public ECAR_TYPE mObCarType = ECAR_TYPE.Obstacle;
}
