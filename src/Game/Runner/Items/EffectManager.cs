namespace FiveLanes.Game;

/// <summary>Particle effects of the runner game.</summary>
public sealed class EffectManager : SystemBase
{
    public static EffectManager Instance => World.Current.Single<EffectManager>();

    public void PreloadEffect() { }
    public EffectItem? PlayEffect(SceneObject target, string effectId, bool isLoop, bool isAsChild) => null;
    public EffectItem? PlayEffect(Vector3 position, string effectId, bool isLoop, bool isAsChild) => null;
    public void StopEffect(EffectItem? particle) { }
}
