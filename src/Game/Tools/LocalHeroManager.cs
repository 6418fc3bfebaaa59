/*
 * Copies the figure's template once at start, then passes it the time of each frame; without a
 * template it stays null and updates do nothing.
 */
namespace FiveLanes.Game;

/// <summary>Makes and moves the sandbox's figure.</summary>
public sealed class LocalHeroManager : SystemBase
{
    const string RES_PATH = "Prefabs/MyLocal/LocalPoint";

    public static LocalHeroManager Instance => World.Current.Single<LocalHeroManager>();

    public LocalHero? pLocalHero { get; private set; }

    /// <summary>
    /// LocalUIInterface runs this last, after the course, but updates the figure first.
    /// </summary>
    protected override void OnSystemInit()
    {
        pLocalHero = LocalUIInterface.Make(RES_PATH)?.Add<LocalHero>();
        pLocalHero?.Init();
    }

    protected override void OnSystemUpdate(float deltaTime) => pLocalHero?.OnUpdate(deltaTime);
}
