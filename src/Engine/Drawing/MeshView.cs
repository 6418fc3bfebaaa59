using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>Shows the meshes of a model's node at its object's place.</summary>
public sealed class MeshView : Component, ISorted
{
    [Template] public Mesh[] Meshes { get; set; } = [];

    /// <summary>Coarse forms from 40 units on; empty: the same.</summary>
    [Template] public Mesh[] FarMeshes { get; set; } = [];

    /// <summary>Bones of a skinned mesh, in the order that its vertices count them.</summary>
    [Template] public SceneObject[] Bones { get; set; } = [];

    /// <summary>From the mesh to each bone at rest.</summary>
    [Template] public Matrix4x4[] Binds { get; set; } = [];

    /// <summary>1 solid, 0 gone; own to this object.</summary>
    [Template] public float Alpha { get; set; } = 1;

    /// <summary>Multiplies the colours.</summary>
    [Template] public Color Tint { get; set; } = Color.White;

    /// <summary>Place in the one queue of pages, for things that stand on a page: layer, then number.</summary>
    [Template] public int SortingLayer { get; set; }
    [Template] public int SortingOrder { get; set; }
}
