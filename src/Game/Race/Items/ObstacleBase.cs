namespace FiveLanes.Game;

/// <summary>A thing to drive around or to jump over.</summary>
public class ObstacleBase : ItemBase;
