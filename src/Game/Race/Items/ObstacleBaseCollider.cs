namespace FiveLanes.Game;

public sealed class ObstacleBaseCollider : BaseCollider;
