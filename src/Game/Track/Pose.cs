namespace FiveLanes.Game;

/// <summary>Place, turn and size relative to something else.</summary>
public readonly record struct Pose(Vector3 Position, Quaternion Rotation, Vector3 Scale)
{
    public static Pose Origin { get; } = new(Vector3.Zero, Quaternion.Identity, Vector3.One);

    /// <summary>As the level tables write it, turn in degrees: "x*y*z^x*y*z^x*y*z". What follows is ignored.</summary>
    public static Pose Parse(ReadOnlySpan<char> text)
    {
        Span<Range> sections = stackalloc Range[4];
        return text.Split(sections, '^') < 3 ? throw new FormatException($"\"{text}\" is no place, turn and size")
            : new(Point(text[sections[0]]), Turn.FromEuler(Point(text[sections[1]])), Point(text[sections[2]]));
    }

    /// <summary>"x*y*z".</summary>
    public static Vector3 Point(ReadOnlySpan<char> text)
    {
        Span<Range> numbers = stackalloc Range[4];
        return text.Split(numbers, '*') < 3 ? throw new FormatException($"\"{text}\" is no point")
            : new(float.Parse(text[numbers[0]]), float.Parse(text[numbers[1]]), float.Parse(text[numbers[2]]));
    }

    /// <summary>A pose that is given relative to this one.</summary>
    public Pose Of(Pose inner) => new(
        Position + Vector3.Transform(inner.Position * Scale, Rotation), Quaternion.Normalize(Rotation * inner.Rotation), Scale * inner.Scale);

    /// <summary>Puts an object there, this pose being one in the world.</summary>
    public void Put(SceneObject thing)
    {
        thing.Position = Position;
        thing.Rotation = Rotation;
        thing.LocalScale = Scale;
    }
}
