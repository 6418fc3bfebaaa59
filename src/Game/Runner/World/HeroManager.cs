namespace FiveLanes.Game;

/// <summary>The runner's drivers.</summary>
public sealed class HeroManager : SystemBase
{
    public static HeroManager Instance => World.Current.Single<HeroManager>();
}
