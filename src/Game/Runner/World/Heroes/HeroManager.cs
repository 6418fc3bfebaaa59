namespace FiveLanes.Game;

/// <summary>The figure that drives the player's car in the runner game.</summary>
public sealed class HeroManager : SystemBase
{
    const string ROLEHERO = "Prefabs/MSHero/{0}";

    /// <summary>Where it sits in the car, and its name there.</summary>
    const string RootNode = "CarRoot/RoleRoot", RootChideName = "Role";

    public static HeroManager Instance => World.Current.Single<HeroManager>();

    /// <summary>Null without a car.</summary>
    public HeroPlayer? pHeroPlayer { get => field.Alive() ? field : null; set; }

    /// <returns>The present one, if there is one.</returns>
    public HeroPlayer? CreateHero(int id, SceneObject car)
    {
        if (pHeroPlayer != null) return pHeroPlayer;
        var seat = car.Find(RootNode) ?? car;
        if (World.Current.Assets.Template(string.Format(ROLEHERO, id))?.Copy(seat) is not { } figure) return null;
        figure.Name = RootChideName;
        // The seat plays the clips of the driver on it.
        if (seat.Get<Animator>() != null) figure.Get<Animator>()?.Destroy();
        pHeroPlayer = figure.Add<HeroPlayer>();
        pHeroPlayer.Init(id, figure);
        return pHeroPlayer;
    }

    protected override void OnSystemUpdate(float deltaTime) => pHeroPlayer?.Execute(deltaTime);
    protected override void OnSystemDestroy() => pHeroPlayer?.Exit();
}
