namespace FiveLanes.Game;

/// <summary>A thing that acts when a racer drives through it.</summary>
public class PropBase : ItemBase;
