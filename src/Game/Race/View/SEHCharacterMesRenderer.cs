namespace FiveLanes.Game;

/// <summary>Fades everything seen of its object.</summary>
public sealed class SEHCharacterMesRenderer : Component
{
    public void SetMeshRendererAlpha(float _alpha)
    {
        foreach (var view in Object.GetAllBelow<MeshView>(inactive: true)) view.Alpha = _alpha;
    }
}
