namespace FiveLanes.Game;

/// <summary>The runner game's older lessons.</summary>
public sealed class TutorialManager : SystemBase
{
    public static TutorialManager Instance => World.Current.Single<TutorialManager>();
}
