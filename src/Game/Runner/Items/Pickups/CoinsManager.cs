namespace FiveLanes.Game;

/// <summary>Coins that were dropped on the runner's road; so far its sections look after them.</summary>
public sealed class CoinsManager : SystemBase
{
    public static CoinsManager Instance => World.Current.Single<CoinsManager>();
}
