using System.Numerics;
using System.Runtime.InteropServices;

namespace FiveLanes.Engine;

public sealed partial class Particles
{
    readonly Quads quads = new();

    protected internal override Quads Draw(Camera eye)
    {
        quads.Clear();
        if (alive.Count == 0) return quads;
        var matrix = Object.DrawnMatrix;
        var scale = Scale(matrix);
        var look = eye.Object.DrawnRotation;
        Vector3 right = Vector3.Transform(Vector3.UnitX, look), up = Vector3.Transform(Vector3.UnitY, look);
        if (Flat) (right, up) = World
            ? (Vector3.UnitX, Vector3.UnitZ)
            : (Vector3.TransformNormal(Vector3.UnitX, matrix) / scale, Vector3.TransformNormal(Vector3.UnitZ, matrix) / scale);
        foreach (ref readonly var p in CollectionsMarshal.AsSpan(alive))
        {
            var t = p.Age / p.Life;
            var size = Along(Size, t, float.Lerp) * p.Size * scale / 2;
            var place = World ? p.Place : Vector3.Transform(p.Place, matrix);
            var clear = World ? Clear(Vector3.Distance(place, eye.Object.DrawnMatrix.Translation), size * 2) : 1;
            var color = (Along(Color, t, Engine.Color.Lerp) * p.Tint).Fade(clear).Bytes;
            if (color >> 24 == 0) continue;
            var (x, y) = (right, up);
            if (Stretch > 0)
            {
                var fly = (World ? p.Speed : Vector3.TransformNormal(p.Speed, matrix)) + up * 1e-6f;
                x = Vector3.Cross(fly, Flat ? -Vector3.UnitY : place - eye.Object.DrawnMatrix.Translation);
                x /= MathF.Max(1e-6f, x.Length());
                y = fly / fly.Length() * (1 + Stretch * fly.Length() / MathF.Max(size * 2, 1e-6f));
            }
            else if (p.Angle != 0)
            {
                var (sin, cos) = MathF.SinCos(p.Angle * Radian);
                (x, y) = (x * cos + y * sin, y * cos - x * sin);
            }
            (x, y) = (x * size, y * size);
            quads.Add(texture, new(place - x + y, new(0, 0), color), new(place + x + y, new(1, 0), color), new(place + x - y, new(1, 1), color), new(place - x - y, new(0, 1), color));
        }
        return quads;
    }

    /// <summary>What stays in the world fades before the eye flies through it: so near it would hide half the view. 1: it is clearly seen.</summary>
    static float Clear(float distance, float size) => Math.Clamp(distance / (2 * size) - 1, 0, 1);

    /// <summary>The object's size, which enlarges everything.</summary>
    static float Scale(in Matrix4x4 matrix) => new Vector3(matrix.M11, matrix.M12, matrix.M13).Length();

    /// <summary>Value at a share of the life.</summary>
    static T Along<T>(T[] values, float t, Func<T, T, float, T> mix)
    {
        if (values.Length == 1) return values[0];
        t *= values.Length - 1;
        var i = Math.Min((int)t, values.Length - 2);
        return mix(values[i], values[i + 1], t - i);
    }
}
