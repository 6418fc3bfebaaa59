using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>What is shown instead from so many units on, if nothing brings it nearer: neither a narrow view nor its own size.</summary>
public readonly record struct CoarseForm(float From, Mesh[] Meshes);

/// <summary>Shows the meshes of a model's node at its object's place.</summary>
public sealed class MeshView : Component, ISorted
{
    /// <summary>Additional size, because clips move arms and ears beyond the pose at rest.</summary>
    const float PoseRoom = 1.5f;

    Mesh[] meshes = [];
    (Vector3 Middle, float Radius) bounds;

    [Template]
    public Mesh[] Meshes
    {
        get => meshes;
        set => (meshes, bounds) = (value, Around(value));
    }

    /// <summary>In the order of their distances.</summary>
    [Template] public CoarseForm[] CoarseForms { get; set; } = [];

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

    /// <summary>A ball around everything that the present picture shows of it.</summary>
    internal (Vector3 Middle, float Radius) Bounds => (Vector3.Transform(bounds.Middle, Object.DrawnMatrix), bounds.Radius * Size);

    /// <summary>How much its object enlarges it.</summary>
    float Size
    {
        get
        {
            var matrix = Object.DrawnMatrix;
            return MathF.Sqrt(MathF.Max(matrix.GetRow(0).LengthSquared(), MathF.Max(matrix.GetRow(1).LengthSquared(), matrix.GetRow(2).LengthSquared())));
        }
    }

    /// <summary>Those that an eye with a usual view sees from so many units.</summary>
    internal Mesh[] MeshesAt(float distance)
    {
        distance /= Size;
        for (var i = CoarseForms.Length - 1; i >= 0; i--)
            if (distance > CoarseForms[i].From) return CoarseForms[i].Meshes;
        return Meshes;
    }

    static (Vector3, float) Around(Mesh[] meshes)
    {
        if (meshes.Length == 0) return default;
        var middle = Vector3.Zero;
        foreach (var mesh in meshes) middle += mesh.Bounds.Middle / meshes.Length;
        var radius = 0f;
        foreach (var mesh in meshes)
            radius = MathF.Max(radius, (Vector3.Distance(mesh.Bounds.Middle, middle) + mesh.Bounds.Radius) * (mesh.Skinned ? PoseRoom : 1));
        return (middle, radius);
    }
}
