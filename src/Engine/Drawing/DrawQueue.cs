using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>One showing of a mesh.</summary>
/// <param name="Tint">Multiplies the colours; its alpha fades.</param>
public readonly record struct Showing(Matrix4x4 Matrix, Vector4 Tint);

/// <summary>One call: many showings of a mesh, or quads.</summary>
/// <param name="First">Of <see cref="DrawQueue.Showings"/>.</param>
/// <param name="Bone">Of <see cref="DrawQueue.Bones"/>, for skinned meshes, which are shown one by one.</param>
public readonly record struct DrawCall(Mesh? Mesh, int First, int Count, int Bone, Quads? Quads);

/// <summary>What one camera draws, in order.</summary>
public sealed class DrawPass
{
    public Camera Camera { get; internal set; } = null!;
    public Matrix4x4 View { get; internal set; }
    public Matrix4x4 Projection { get; internal set; }
    public Vector3 Eye { get; internal set; }
    public Light Light { get; internal set; } = null!;
    public List<DrawCall> Calls { get; } = [];
}

/// <summary>
/// Everything that a picture shows, camera by camera. The engine fills it after the ticks, the window empties it; tests look at
/// it. It is used again for every picture.
/// </summary>
public sealed class DrawQueue(World world)
{
    public List<DrawPass> Passes { get; } = [];
    public List<Showing> Showings { get; } = [];
    public List<Matrix4x4> Bones { get; } = [];

    /// <summary>Of all cameras without an own one.</summary>
    public Light Light { get; set; } = new();

    /// <summary>Starts a picture: poses between two physics steps, and what each camera sees of them.</summary>
    public void Fill() => world.StartPicture();
}
