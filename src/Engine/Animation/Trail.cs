using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>A flat mark that its object leaves on the ground behind it; the older the fainter.</summary>
public sealed class Trail : Flat
{
    /// <summary>Units that the object must move for the next piece.</summary>
    const float Piece = 0.3f;

    /// <summary>Ground farther above or below than this gets no mark.</summary>
    const float Reach = 0.5f;

    readonly Quads quads = new();
    readonly List<(Vector3 Left, Vector3 Right, float Age, bool OnGround)> edges = [];
    Vector3 last;

    /// <summary>Where it begins, as the object sees it.</summary>
    [Template] public Vector3 At { get; set; }
    [Template] public float Width { get; set; } = 0.3f;

    /// <summary>Seconds until a place has faded.</summary>
    [Template] public float Life { get; set; } = 0.5f;
    [Template] public Color Color { get; set; } = Color.Black;

    protected internal override void OnEnabled()
    {
        edges.Clear();
        last = Object.PointToWorld(At);
    }

    protected internal override void Animate()
    {
        var faded = 0; // the oldest come first
        for (var i = 0; i < edges.Count; i++)
        {
            edges[i] = edges[i] with { Age = edges[i].Age + Object.World.Clock.Delta };
            if (edges[i].Age >= Life) faded = i + 1;
        }
        edges.RemoveRange(0, faded);
        var place = Object.PointToWorld(At);
        var way = place - last;
        if (way.Length() < Piece) return;
        var side = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, way)) * Width / 2;
        edges.Add((place - side, place + side, 0, IsOnGround(place)));
        last = place;
    }

    bool IsOnGround(Vector3 place) =>
        Object.World.Physics.First(place + Reach * Vector3.UnitY, -Vector3.UnitY, 2 * Reach, 1 << Mover.Ground, Object, triggers: false) != null;

    protected internal override Quads Draw(Camera eye)
    {
        quads.Clear();
        for (var i = 1; i < edges.Count; i++)
        {
            var (old, now) = (edges[i - 1], edges[i]);
            if (!old.OnGround || !now.OnGround) continue;
            uint oldColor = Color.Fade(1 - old.Age / Life).Bytes, color = Color.Fade(1 - now.Age / Life).Bytes;
            quads.Add(null, new(old.Left, default, oldColor), new(old.Right, default, oldColor), new(now.Right, default, color), new(now.Left, default, color));
        }
        return quads;
    }
}
