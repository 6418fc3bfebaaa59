using System.Numerics;
using System.Runtime.InteropServices;

namespace FiveLanes.Engine;

/// <summary>A corner of a flat picture.</summary>
/// <param name="Place">In the world; a page lies there with one unit for each of its 1280 × 720.</param>
/// <param name="Spot">In the texture, 0 to 1, (0, 0) upper left as in the file; in drawn textures too.</param>
/// <param name="Color">Multiplies the picture, see <see cref="Engine.Color.Bytes"/>.</param>
/// <param name="Edge">
/// 0: a plain picture. Above: text from the distance atlas, seen where the distance is greater; 0.5 is the letter itself, less
/// makes it thicker, for outlines.
/// </param>
public readonly record struct Corner(Vector3 Place, Vector2 Spot, uint Color, float Edge = 0);

/// <summary>Neighbouring quads with one texture; without one they are plain colour.</summary>
public readonly record struct QuadRun(Texture? Texture, int First, int Count);

/// <summary>
/// Flat pictures in the order in which they are drawn: what canvases and particles give to the queue. Clearing keeps the
/// memory, so that nothing is left to collect.
/// </summary>
public sealed class Quads
{
    readonly List<QuadRun> runs = [];
    Corner[] corners = new Corner[64];

    /// <summary>Number of quads.</summary>
    public int Count { get; private set; }

    public ReadOnlySpan<Corner> Corners => corners.AsSpan(0, Count * 4);

    public ReadOnlySpan<QuadRun> Runs => CollectionsMarshal.AsSpan(runs);

    /// <summary>Changes whenever the quads do.</summary>
    public int Version { get; private set; }

    public void Clear()
    {
        Count = 0;
        runs.Clear();
        Version++;
    }

    /// <summary>Four corners to fill, in order around the quad; two may be equal for a triangle.</summary>
    public Span<Corner> Add(Texture? texture)
    {
        if (Count * 4 == corners.Length) Array.Resize(ref corners, corners.Length * 2);
        if (runs.Count > 0 && runs[^1].Texture == texture) runs[^1] = runs[^1] with { Count = runs[^1].Count + 1 };
        else runs.Add(new(texture, Count, 1));
        return corners.AsSpan(Count++ * 4, 4);
    }

    public void Add(Texture? texture, in Corner a, in Corner b, in Corner c, in Corner d)
    {
        var corner = Add(texture);
        (corner[0], corner[1], corner[2], corner[3]) = (a, b, c, d);
    }
}
