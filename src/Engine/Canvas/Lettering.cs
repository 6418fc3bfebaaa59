using System.Globalization;
using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>Lays out a text: colour marks taken out, wrapped, each letter with its place.</summary>
sealed class Lettering
{
    const float LineGap = 0.25f; // shares of the size

    public readonly record struct Letter(Glyph Glyph, float X, int Line, Color Color);

    public List<Letter> Letters { get; } = [];

    /// <summary>How long each line is.</summary>
    public List<float> Lines { get; } = [];

    public float LineStep { get; private set; }

    /// <param name="width">Wraps beyond it; 0: never.</param>
    public void Set(Font font, ReadOnlySpan<char> text, float size, float width, Color color)
    {
        Letters.Clear();
        Lines.Clear();
        LineStep = (font.Height + LineGap) * size;
        var (x, own) = (0f, color);
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == '<' && Mark(text[i..], own) is var (length, marked) && length > 0)
            {
                i += length - 1;
                color = marked;
                continue;
            }
            var glyph = font[text[i]];
            var step = glyph.Step * size;
            if (text[i] == '\n' || (width > 0 && x > 0 && x + step > width))
            {
                Lines.Add(x);
                x = 0;
                if (text[i] == '\n') continue;
            }
            Letters.Add(new(glyph, x, Lines.Count, color));
            x += step;
        }
        Lines.Add(x);
    }

    /// <summary>"&lt;color=…&gt;" or "&lt;/color&gt;": how long it is, and the colour after it.</summary>
    static (int Length, Color Color) Mark(ReadOnlySpan<char> text, Color own)
    {
        const string start = "<color=", end = "</color>";
        if (text.StartsWith(end)) return (end.Length, own);
        if (!text.StartsWith(start) || text.IndexOf('>') is not (> 0 and var close)) return default;
        var name = text[start.Length..close];
        return (close + 1, (Named(name) ?? own) with { A = own.A });
    }

    static Color? Named(ReadOnlySpan<char> name) => name switch
    {
        "white" => Color.White,
        "orange" => new(1, 0.65f, 0),
        "yellow" => new(1, 0.92f, 0.02f),
        "red" => new(1, 0, 0),
        "green" => new(0, 0.5f, 0),
        _ => uint.TryParse(name.TrimStart('#'), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var bits) && name.Length == 7
            ? new((bits >> 16) / 255f, (bits >> 8 & 255) / 255f, (bits & 255) / 255f) : null,
    };
}
