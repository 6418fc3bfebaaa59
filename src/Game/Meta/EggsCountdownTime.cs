namespace FiveLanes.Game;

/// <summary>Counts down until a golden egg of the runner game may be opened.</summary>
public sealed class EggsCountdownTime : SystemBase
{
    public static EggsCountdownTime Instance => World.Current.Single<EggsCountdownTime>();
}
