namespace FiveLanes.Game;

/// <summary>An opponent.</summary>
public sealed class SEHAIPlayer : SEHCharacter
{
    /// <summary>Hands over what to do on the next stretch, a script for each lane.</summary>
    public void SetAIPoint(List<PointClass>? _lstPointClass) { }

    /// <summary>1 is solid.</summary>
    public void SetMeshRendererAlpha(float _a) { }
}
