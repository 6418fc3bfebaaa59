namespace FiveLanes.Game;

/// <summary>Hands the player's wishes to the runner's car.</summary>
public sealed class PlayerControlManager : SystemBase
{
    public static PlayerControlManager Instance => World.Current.Single<PlayerControlManager>();
}
