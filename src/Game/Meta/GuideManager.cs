namespace FiveLanes.Game;

/// <summary>The lessons of the runner game; each is given once.</summary>
public sealed class GuideManager : SystemBase
{
    public static GuideManager Instance => World.Current.Single<GuideManager>();

    public void StartGuide(IGuide guide) { }
}
