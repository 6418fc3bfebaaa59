namespace FiveLanes.Game;

/// <summary>Coins on their way to the runner.</summary>
public sealed class CoinsManager : SystemBase
{
    public static CoinsManager Instance => World.Current.Single<CoinsManager>();
}
