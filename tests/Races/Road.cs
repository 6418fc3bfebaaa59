using FiveLanes.Game;

namespace FiveLanes.Races;

/// <summary>A level's road as a line: how far along it something is, and how far to the right of its middle.</summary>
sealed class Road
{
    const float BendRadius = 60, HalfWidth = 14;

    readonly World world;
    readonly List<Piece> pieces = [];
    Vector3 end = new(0, 0, -10);

    /// <param name="At">Its place: an endless road takes pieces from behind and puts them ahead.</param>
    /// <param name="Side">-1 for a bend to the left, 1 to the right.</param>
    readonly record struct Piece(SceneObject Object, Vector3 At, float Start, float Length, int Side);

    public float Length { get; private set; }

    /// <summary>The road that stands in this world, piece by piece from the start line.</summary>
    public Road(World world)
    {
        this.world = world;
        Extend();
    }

    /// <summary>Takes in what has been built since.</summary>
    /// <returns>Whether there is something.</returns>
    public bool Extend()
    {
        pieces.RemoveAll(piece => piece.Object.Position != piece.At);
        var (left, before) = (world.FindAll<RoadBase>().ConvertAll(piece => piece.Object), Length);
        while (left.Find(piece => Vector3.Distance(piece.Position, end) < 1) is { } next)
        {
            left.Remove(next);
            var last = next.Find("Point/EndPoint")!;
            var side = MathF.Sign(MathF.Round(last.LocalPosition.X));
            pieces.Add(new(next, next.Position, Length, side == 0 ? last.LocalPosition.Z : BendRadius * MathF.PI / 2, side));
            Length += pieces[^1].Length;
            end = last.Position;
        }
        return Length > before;
    }

    /// <summary>Not a number for what is off the road.</summary>
    public (float Along, float Right) Find(Vector3 place)
    {
        foreach (var piece in pieces)
        {
            var at = piece.Object.PointFromWorld(place);
            var (along, right) = (at.Z, at.X);
            if (piece.Side != 0)
            {
                var inward = BendRadius - piece.Side * at.X;
                along = MathF.Atan2(at.Z, inward) * BendRadius;
                right = piece.Side * (BendRadius - MathF.Sqrt(inward * inward + at.Z * at.Z));
            }
            if (along >= -0.01f && along < piece.Length && MathF.Abs(right) < HalfWidth) return (piece.Start + along, right);
        }
        return (float.NaN, float.NaN);
    }
}
