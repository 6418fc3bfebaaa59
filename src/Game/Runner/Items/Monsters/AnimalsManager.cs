namespace FiveLanes.Game;

/// <summary>The animals of the runner's road; so far its sections look after them.</summary>
public sealed class AnimalsManager : SystemBase
{
    public static AnimalsManager Instance => World.Current.Single<AnimalsManager>();
}
