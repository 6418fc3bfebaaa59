namespace FiveLanes.Game;

/// <summary>Start and end of a road piece.</summary>
public sealed class RoadPoint : Component;
