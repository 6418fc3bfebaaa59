using System.Globalization;
using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>A letter in the picture of all letters: its box there, and the box's place from the pen; in shares of the font's size.</summary>
/// <param name="Step">How far the pen moves on.</param>
public readonly record struct Glyph(Vector2 Spot, Vector2 SpotEnd, Vector2 Min, Vector2 Max, float Step);

/// <summary>The game's letters, drawn beforehand into one picture of distances by art/font.py, which tells the format.</summary>
public sealed class Font
{
    readonly Dictionary<char, Glyph> glyphs = [];
    readonly float spread;

    internal Font(string? table, Texture? texture)
    {
        Texture = texture;
        if (table == null || texture == null) return;
        var lines = table.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        var head = Numbers(lines[0]);
        var size = head[0];
        (spread, Height) = (head[1] / size, head[2] / size);
        foreach (var line in lines.AsSpan(1))
        {
            var numbers = Numbers(line[2..]);
            Vector2 all = new(texture.Width, texture.Height), corner = new(numbers[0], numbers[1]), box = new(numbers[2], numbers[3]);
            glyphs[line[0]] = new(corner / all, (corner + box) / all, new Vector2(numbers[4], numbers[5] - box.Y) / size,
                new Vector2(numbers[4] + box.X, numbers[5]) / size, numbers[6] / size);
        }
    }

    public Texture? Texture { get; }

    /// <summary>Above the line on which letters stand, as a share of the size.</summary>
    public float Height { get; }

    static float[] Numbers(string line) => Array.ConvertAll(line.Split(' '), n => float.Parse(n, CultureInfo.InvariantCulture));

    public bool Has(char letter) => glyphs.ContainsKey(letter);

    /// <summary>A question mark for what is missing.</summary>
    internal Glyph this[char letter] =>
        glyphs.TryGetValue(letter, out var glyph) ? glyph : glyphs.GetValueOrDefault('?');

    /// <summary>Where an outline of this width ends, as a distance in the letters' picture. The width is a share of the size.</summary>
    internal float Edge(float width) => Math.Max(0.02f, 0.5f - width / spread / 2);
}
