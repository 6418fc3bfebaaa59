namespace FiveLanes.Engine;

/// <summary>A model file: its nodes as a template, and its clips.</summary>
public sealed class Model(SceneObject top, IReadOnlyDictionary<string, Motion> clips)
{
    /// <summary>The top node with all others below; meshes hang on their nodes as <see cref="MeshView"/>.</summary>
    public SceneObject Top { get; } = top;
    public IReadOnlyDictionary<string, Motion> Clips { get; } = clips;
}
