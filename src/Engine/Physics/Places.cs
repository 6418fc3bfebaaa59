using System.Numerics;
using System.Runtime.CompilerServices;

namespace FiveLanes.Engine;

/// <summary>
/// Where all volumes lie, seen from above: plain rows of numbers, compared several at a time. To look through a few thousand
/// takes a microsecond, and nothing has to be sorted when they move.
/// </summary>
sealed class Places
{
    // A multiple of the vector size, so that whole vectors fit.
    const int FirstSize = 64;

    float[] west = [], east = [], south = [], north = [];
    Volume[] volumes = [];
    int count;

    public void Add(Volume volume)
    {
        if (count == volumes.Length)
        {
            var size = Math.Max(FirstSize, count * 2);
            Array.Resize(ref west, size);
            Array.Resize(ref east, size);
            Array.Resize(ref south, size);
            Array.Resize(ref north, size);
            Array.Resize(ref volumes, size);
        }
        volumes[volume.Slot = count++] = volume;
    }

    public void Remove(Volume volume)
    {
        var (slot, last) = (volume.Slot, --count);
        (west[slot], east[slot], south[slot], north[slot]) = (west[last], east[last], south[last], north[last]);
        volumes[slot] = volumes[last];
        volumes[slot].Slot = slot;
        volumes[last] = null!;
    }

    public void Set(Volume volume)
    {
        var (slot, middle, extent) = (volume.Slot, volume.Solid.Middle, volume.Solid.Extent);
        (west[slot], east[slot]) = (middle.X - extent.X, middle.X + extent.X);
        (south[slot], north[slot]) = (middle.Z - extent.Z, middle.Z + extent.Z);
    }

    /// <summary>Fills the list with all volumes that may reach into the upright box between two corners.</summary>
    // Without this the first seconds of a race run on unoptimised code, ten times slower.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Find(Vector3 a, Vector3 b, List<Volume> found)
    {
        found.Clear();
        Vector<float> fromWest = new(Math.Min(a.X, b.X)), toEast = new(Math.Max(a.X, b.X));
        Vector<float> fromSouth = new(Math.Min(a.Z, b.Z)), toNorth = new(Math.Max(a.Z, b.Z));
        for (var i = 0; i < count; i += Vector<float>.Count)
        {
            var inside = Vector.LessThanOrEqual(new Vector<float>(west, i), toEast) & Vector.GreaterThanOrEqual(new Vector<float>(east, i), fromWest)
                & Vector.LessThanOrEqual(new Vector<float>(south, i), toNorth) & Vector.GreaterThanOrEqual(new Vector<float>(north, i), fromSouth);
            if (inside == Vector<int>.Zero) continue;
            for (var j = 0; j < Vector<float>.Count && i + j < count; j++)
                if (inside[j] != 0) found.Add(volumes[i + j]);
        }
    }
}
