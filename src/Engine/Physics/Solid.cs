using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>
/// A turned box with a radius around it, which is every shape: a sphere is a point and a capsule a line with a radius.
/// </summary>
readonly struct Solid
{
    /// <summary>How near a line must come to a round surface to hit it.</summary>
    const float Skin = 0.0005f;

    readonly Vector3 middle, half, x, y, z;
    readonly float radius;

    public Solid(SceneObject place, Shape shape, Vector3 size, Vector3 at)
    {
        var turn = place.Rotation;
        middle = place.PointToWorld(at);
        half = Vector3.Abs(size * place.WorldScale) / 2;
        (x, y, z) = (Vector3.Transform(Vector3.UnitX, turn), Vector3.Transform(Vector3.UnitY, turn), Vector3.Transform(Vector3.UnitZ, turn));
        if (shape == Shape.Box) return;
        radius = half.X;
        half = new(0, shape == Shape.Capsule ? Math.Max(0, half.Y - radius) : 0, 0);
    }

    /// <summary>From the middle to the sides of the upright box around it.</summary>
    public Vector3 Extent => Vector3.Abs(x) * half.X + Vector3.Abs(y) * half.Y + Vector3.Abs(z) * half.Z + new Vector3(radius);

    public Vector3 Middle => middle;

    Vector3 Axis(int index) => index switch { 0 => x, 1 => y, _ => z };

    /// <summary>The point of the inner box that is nearest to another one.</summary>
    Vector3 Nearest(Vector3 point)
    {
        var way = point - middle;
        return middle + x * Math.Clamp(Vector3.Dot(way, x), -half.X, half.X)
            + y * Math.Clamp(Vector3.Dot(way, y), -half.Y, half.Y)
            + z * Math.Clamp(Vector3.Dot(way, z), -half.Z, half.Z);
    }

    public bool Overlaps(in Solid other)
    {
        if (radius == 0 && other.radius == 0) return BoxesOverlap(this, other);
        // Finding the nearest point on one and then on the other, again and again, leads to their nearest points.
        var reach = radius + other.radius;
        var here = Nearest(other.middle);
        for (var i = 0; i < 16; i++)
        {
            var there = other.Nearest(here);
            if (Vector3.DistanceSquared(here, there) <= reach * reach) return true;
            var next = Nearest(there);
            if (next == here) return false;
            here = next;
        }
        return false;
    }

    /// <summary>Boxes are apart if they are apart along a side of one or across an edge of each.</summary>
    static bool BoxesOverlap(in Solid a, in Solid b)
    {
        for (var i = 0; i < 3; i++)
        {
            if (Apart(a, b, a.Axis(i)) || Apart(a, b, b.Axis(i))) return false;
            for (var j = 0; j < 3; j++)
                if (Apart(a, b, Vector3.Cross(a.Axis(i), b.Axis(j)))) return false;
        }
        return true;
    }

    static bool Apart(in Solid a, in Solid b, Vector3 axis) =>
        Math.Abs(Vector3.Dot(b.middle - a.middle, axis)) > a.Reach(axis) + b.Reach(axis);

    float Reach(Vector3 axis) =>
        Math.Abs(Vector3.Dot(x, axis)) * half.X + Math.Abs(Vector3.Dot(y, axis)) * half.Y + Math.Abs(Vector3.Dot(z, axis)) * half.Z;

    /// <summary>Finds where a line enters; a line that starts inside never does.</summary>
    public bool Hit(Vector3 from, Vector3 way, float length, out float distance, out Vector3 normal) =>
        radius == 0 ? HitBox(from, way, length, out distance, out normal) : HitRound(from, way, length, out distance, out normal);

    bool HitBox(Vector3 from, Vector3 way, float length, out float distance, out Vector3 normal)
    {
        (distance, normal) = (float.NegativeInfinity, default);
        var leaves = length;
        for (var i = 0; i < 3; i++)
        {
            var axis = Axis(i);
            float start = Vector3.Dot(from - middle, axis), speed = Vector3.Dot(way, axis);
            if (Math.Abs(speed) < 1e-7f)
            {
                if (Math.Abs(start) > half[i]) return false;
                continue;
            }
            var side = speed > 0 ? -1 : 1;
            var enters = (side * half[i] - start) / speed;
            if (enters > distance) (distance, normal) = (enters, axis * side);
            leaves = Math.Min(leaves, (-side * half[i] - start) / speed);
        }
        return distance >= 0 && distance <= leaves;
    }

    /// <summary>Walks on by the distance that is free in every direction.</summary>
    bool HitRound(Vector3 from, Vector3 way, float length, out float distance, out Vector3 normal)
    {
        (distance, normal) = (0, default);
        for (var i = 0; i < 64 && distance <= length; i++)
        {
            var point = from + way * distance;
            var gap = point - Nearest(point);
            var free = gap.Length() - radius;
            if (free <= Skin)
            {
                normal = Vector3.Normalize(gap);
                return i > 0;
            }
            distance += free;
        }
        return false;
    }
}
