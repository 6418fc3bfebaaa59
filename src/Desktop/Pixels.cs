using System.Runtime.CompilerServices;
using Raylib_cs;

namespace FiveLanes.Desktop;

/// <summary>
/// A picture file on its way to the graphics card, with halved copies for showing it small. Colours are multiplied with their
/// alpha, so that soft edges have no dark rim.
/// </summary>
sealed class Pixels
{
    /// <summary>Larger pictures fill the page and are never shown small.</summary>
    const int LargestHalved = 1 << 20;

    Pixels(int width, int height, int channels)
    {
        (Width, Height, Channels) = (width, height, channels);
        for (var (w, h) = (width, height); ; (w, h) = (Math.Max(1, w / 2), Math.Max(1, h / 2)))
        {
            Levels++;
            Size += w * h * channels;
            if ((w == 1 && h == 1) || width * height > LargestHalved) break;
        }
        Bytes = new byte[Size];
    }

    public int Width { get; }
    public int Height { get; }
    public int Channels { get; }
    public int Levels { get; }
    public int Size { get; }

    /// <summary>All levels, the full one first.</summary>
    public byte[] Bytes { get; }

    public PixelFormat Format => Channels switch
    {
        1 => PixelFormat.UncompressedGrayscale,
        3 => PixelFormat.UncompressedR8G8B8,
        _ => PixelFormat.UncompressedR8G8B8A8,
    };

    /// <returns>Null if the file is broken.</returns>
    public static unsafe Pixels? Read(string file)
    {
        var image = Raylib.LoadImage(file);
        if (image.Data == null) return null;
        var channels = image.Format switch
        {
            PixelFormat.UncompressedGrayscale => 1,
            PixelFormat.UncompressedR8G8B8 => 3,
            _ => 4,
        };
        if (channels == 4) Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8A8);
        var pixels = new Pixels(image.Width, image.Height, channels);
        new Span<byte>(image.Data, image.Width * image.Height * channels).CopyTo(pixels.Bytes);
        Raylib.UnloadImage(image);
        if (channels == 4) Multiply(pixels.Bytes.AsSpan(0, pixels.Width * pixels.Height * 4));
        pixels.Halve();
        return pixels;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Multiply(Span<byte> colors)
    {
        for (var i = 0; i < colors.Length; i += 4)
        {
            int alpha = colors[i + 3];
            if (alpha == 255) continue;
            for (var k = i; k < i + 3; k++) colors[k] = (byte)((colors[k] * alpha + 127) / 255);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Halve()
    {
        int from = 0, width = Width, height = Height;
        for (var level = 1; level < Levels; level++)
        {
            int w = Math.Max(1, width / 2), h = Math.Max(1, height / 2), to = from + width * height * Channels;
            int right = width > 1 ? Channels : 0, down = height > 1 ? width * Channels : 0;
            for (var y = 0; y < h; y++)
            {
                var at = from + 2 * y * width * Channels;
                for (var x = 0; x < w; x++, at += 2 * Channels)
                    for (var c = 0; c < Channels; c++)
                    {
                        var i = at + c;
                        Bytes[to++] = (byte)((Bytes[i] + Bytes[i + right] + Bytes[i + down] + Bytes[i + right + down] + 2) / 4);
                    }
            }
            (from, width, height) = (from + width * height * Channels, w, h);
        }
    }
}
