namespace FiveLanes.Game;

/// <summary>The animals beside the runner's road.</summary>
public sealed class AnimalsManager : SystemBase
{
    public static AnimalsManager Instance => World.Current.Single<AnimalsManager>();
}
