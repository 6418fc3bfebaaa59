using System.Text.Json;
using System.Text.Json.Serialization;

namespace FiveLanes.Game;

/// <summary>Place, turn in degrees and size, as the level tables write them: "x*y*z^x*y*z^x*y*z".</summary>
[JsonConverter(typeof(Reader))]
public readonly record struct Pose(Vector3 Position, Vector3 Rotation, Vector3 Scale)
{
    public static Pose Parse(string text)
    {
        var sections = text.Split('^');
        return new(Point(sections[0]), Point(sections[1]), Point(sections[2]));
    }

    /// <summary>The first three numbers of "x*y*z".</summary>
    public static Vector3 Point(string text)
    {
        var numbers = text.Split('*');
        return new(float.Parse(numbers[0]), float.Parse(numbers[1]), float.Parse(numbers[2]));
    }

    sealed class Reader : JsonConverter<Pose>
    {
        public override Pose Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var text = reader.GetString() ?? "";
            try { return Parse(text); }
            catch (Exception error) when (error is FormatException or IndexOutOfRangeException) { throw new JsonException($"\"{text}\" is no place, turn and size"); }
        }

        public override void Write(Utf8JsonWriter writer, Pose value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}
