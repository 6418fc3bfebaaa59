using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>How a surface reflects light, told by the names of a model's materials.</summary>
public enum Look { Matte, Gloss, Glow, Shadow, Sky }

/// <summary>A corner of a triangle. Up to four bones, weights in bytes.</summary>
public readonly record struct Vertex(Vector3 Place, Vector3 Normal, uint Color, uint Bones = 0, uint Weights = 0);

/// <summary>Triangles of one look with colour, fades and soft shade in the corners.</summary>
public sealed class Mesh(string name, Look look, Vertex[] vertices, ushort[] indices, bool skinned = false)
{
    public string Name { get; } = name;
    public Look Look { get; } = look;
    public Vertex[] Vertices { get; } = vertices;
    public ushort[] Indices { get; } = indices;

    /// <summary>Vertices follow bones.</summary>
    public bool Skinned { get; } = skinned;

    /// <summary>A ball around all vertices at rest.</summary>
    public (Vector3 Middle, float Radius) Bounds { get; } = FindBounds(vertices);

    static (Vector3, float) FindBounds(Vertex[] vertices)
    {
        if (vertices.Length == 0) return default;
        Vector3 low = vertices[0].Place, high = low;
        foreach (var vertex in vertices) (low, high) = (Vector3.Min(low, vertex.Place), Vector3.Max(high, vertex.Place));
        var middle = (low + high) / 2;
        var radius = 0f;
        foreach (var vertex in vertices) radius = MathF.Max(radius, Vector3.DistanceSquared(vertex.Place, middle));
        return (middle, MathF.Sqrt(radius));
    }
}
