namespace FiveLanes.Game;

/// <summary>Timed awards of the runner game's menu.</summary>
public sealed class MainAwardManager : SystemBase
{
    public static MainAwardManager Instance => World.Current.Single<MainAwardManager>();
}
