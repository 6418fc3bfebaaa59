namespace FiveLanes.Game;

/// <summary>The player's hands on the car.</summary>
public sealed class HostCarAI : CarAIBase
{
    public bool pIsDownThrust { get; private set; }

    public bool IsSmallDash() => false;
}
