namespace FiveLanes.Game;

/// <summary>Effects over the runner's whole screen.</summary>
public sealed class ScreenEffectManager : SystemBase
{
    public static ScreenEffectManager Instance => World.Current.Single<ScreenEffectManager>();

    public void CreateScreenEffectRoot() { }
    public void ReleaseScreenEffect() { }
    public ScreenEffect? CreateScreenEffect(uint effectId) => null;
    public void RemoveScreenEffect(uint effectId) { }
}
