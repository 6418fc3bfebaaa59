namespace FiveLanes.Game;

/// <summary>The player's shadow, on the road below him.</summary>
public sealed class SEHShadow : Component
{
    public SceneObject? target;
}
