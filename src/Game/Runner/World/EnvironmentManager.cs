namespace FiveLanes.Game;

/// <summary>Sky and backgrounds of the runner's levels.</summary>
public sealed class EnvironmentManager : SystemBase
{
    public static EnvironmentManager Instance => World.Current.Single<EnvironmentManager>();
}
