namespace FiveLanes.Game;

/// <summary>An effect that was played.</summary>
public sealed class EffectItem : Component
{
    public void PlayEffect() { }
    public void StopEffect() { }
}
