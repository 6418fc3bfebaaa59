namespace FiveLanes.Game;

/// <summary>What the runner picks up.</summary>
public class PropsBase : Component;

public sealed class BronzeStar : PropsBase;
