namespace FiveLanes.Game;

/// <summary>Loads the tables that must be ready when the game begins.</summary>
public sealed class CfgCollectorManager : SystemBase
{
    public static CfgCollectorManager Instance => World.Current.Single<CfgCollectorManager>();
}
