namespace FiveLanes.Game;

/// <summary>An opponent.</summary>
public sealed class SEHAIPlayer : SEHCharacter
{
    /// <summary>1 is solid.</summary>
    public void SetMeshRendererAlpha(float _a) { }
}
