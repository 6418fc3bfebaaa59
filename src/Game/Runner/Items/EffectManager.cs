namespace FiveLanes.Game;

/// <summary>Particle effects of the runner game.</summary>
public sealed class EffectManager : SystemBase
{
    public static EffectManager Instance => World.Current.Single<EffectManager>();
}
