namespace FiveLanes.Game;

/// <summary>A thing to drive around or to jump over. The racers' own volumes react to it.</summary>
public class ObstacleBase : ItemBase;

/// <summary>Marks the volume that stops a racer.</summary>
public sealed class ObstacleBaseCollider : BaseCollider;
