namespace FiveLanes.Game;

/// <summary>The figures that drive the runner's cars.</summary>
public sealed class HeroManager : SystemBase
{
    public static HeroManager Instance => World.Current.Single<HeroManager>();

    public HeroPlayer? pHeroPlayer { get; set; }

    public HeroPlayer? CreateHero(int id, SceneObject parent) => null;
}
