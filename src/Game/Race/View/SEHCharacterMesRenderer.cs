namespace FiveLanes.Game;

/// <summary>Fades a racer's model.</summary>
public sealed class SEHCharacterMesRenderer : Component
{
    public void SetMeshRendererAlpha(float _alpha) { }
}
