using System.Numerics;
using System.Runtime.CompilerServices;

namespace FiveLanes.Engine;

/// <summary>Puts the pictures and letters of one element after another into quads, cut off where clips and partly filled pictures end.</summary>
sealed class Painter
{
    readonly List<Plane> cuts = [];
    Quads quads = null!;
    Matrix4x4 matrix;
    float alpha;

    /// <summary>While set, everything is drawn as its shadow.</summary>
    public (Color Color, Vector2 Distance)? Shadow { get; set; }

    /// <summary>Working room of labels.</summary>
    public Lettering Lettering { get; } = new();

    /// <summary>Number of cuts; setting it forgets the later ones.</summary>
    public int Cuts
    {
        get => cuts.Count;
        set => cuts.RemoveRange(value, cuts.Count - value);
    }

    public void Start(Quads quads)
    {
        this.quads = quads;
        cuts.Clear();
    }

    /// <summary>From now on places are in an element's own units.</summary>
    public void Enter(in Matrix4x4 matrix, float alpha) => (this.matrix, this.alpha) = (matrix, alpha);

    /// <summary>From now on only what lies inside an area is drawn.</summary>
    public void Cut(Rect rect)
    {
        Vector2 min = rect.Min, max = rect.Max, upperLeft = new(min.X, max.Y), lowerRight = new(max.X, min.Y);
        Cut(min, upperLeft);
        Cut(upperLeft, max);
        Cut(max, lowerRight);
        Cut(lowerRight, min);
    }

    /// <summary>From now on only what lies right of a line is drawn, as seen from its start to its end.</summary>
    public void Cut(Vector2 from, Vector2 to)
    {
        Vector3 a = World(from), b = World(to), front = Vector3.TransformNormal(Vector3.UnitZ, matrix);
        var inward = Vector3.Cross(b - a, front);
        cuts.Add(new(inward, -Vector3.Dot(inward, a)));
    }

    /// <summary>Nothing of an element can be seen, so it needn't be worked out.</summary>
    public bool IsCutOff(Rect rect)
    {
        const float reach = 100; // letters and shadows may stand out from their area
        Vector2 min = rect.Min - new Vector2(reach), max = rect.Max + new Vector2(reach);
        foreach (var cut in cuts)
            if (Outside(cut, min) && Outside(cut, max) && Outside(cut, new(min.X, max.Y)) && Outside(cut, new(max.X, min.Y))) return true;
        return false;
    }

    bool Outside(Plane cut, Vector2 place) => Plane.DotCoordinate(cut, World(place)) < 0;

    /// <param name="spot">Upper left corner in the texture, 0 to 1.</param>
    /// <param name="spotEnd">Lower right corner.</param>
    /// <param name="edge">See <see cref="Corner"/>.</param>
    public void Box(Texture? texture, Vector2 min, Vector2 max, Vector2 spot, Vector2 spotEnd, Color color, float edge = 0)
    {
        if (Shadow is { } shadow)
        {
            min += shadow.Distance;
            max += shadow.Distance;
            color = shadow.Color.Fade(color.A);
        }
        var bytes = color.Fade(alpha).Bytes;
        if (bytes >> 24 == 0) return;
        Corner a = new(World(min), new(spot.X, spotEnd.Y), bytes, edge), b = new(World(new(min.X, max.Y)), spot, bytes, edge),
            c = new(World(max), new(spotEnd.X, spot.Y), bytes, edge), d = new(World(new(max.X, min.Y)), spotEnd, bytes, edge);
        if (cuts.Count == 0) quads.Add(texture, a, b, c, d);
        else AddCut(texture, a, b, c, d);
    }

    Vector3 World(Vector2 place) => Vector3.Transform(new Vector3(place, 0), matrix);

    [SkipLocalsInit]
    void AddCut(Texture? texture, in Corner a, in Corner b, in Corner c, in Corner d)
    {
        // Each cut can add a corner.
        Span<Corner> shape = stackalloc Corner[4 + cuts.Count], left = stackalloc Corner[4 + cuts.Count];
        (shape[0], shape[1], shape[2], shape[3]) = (a, b, c, d);
        var count = 4;
        foreach (var cut in cuts)
        {
            var kept = 0;
            for (var i = 0; i < count; i++)
            {
                Corner here = shape[i], next = shape[(i + 1) % count];
                float depth = Plane.DotCoordinate(cut, here.Place), nextDepth = Plane.DotCoordinate(cut, next.Place);
                if (depth >= 0) left[kept++] = here;
                if (depth >= 0 == nextDepth >= 0) continue;
                var share = depth / (depth - nextDepth);
                left[kept++] = here with { Place = Vector3.Lerp(here.Place, next.Place, share), Spot = Vector2.Lerp(here.Spot, next.Spot, share) };
            }
            if (kept == 0) return;
            count = kept;
            var old = shape;
            shape = left;
            left = old;
        }
        for (var i = 1; i < count - 1; i += 2) quads.Add(texture, shape[0], shape[i], shape[i + 1], shape[Math.Min(i + 2, count - 1)]);
    }
}
