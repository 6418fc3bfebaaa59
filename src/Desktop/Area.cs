namespace FiveLanes.Desktop;

/// <summary>Where the picture lies in the window: pixels from its lower left.</summary>
readonly record struct Area(int X, int Y, int Width, int Height)
{
    /// <summary>The largest 16:9 area in the middle of a window.</summary>
    public static Area Within(int width, int height)
    {
        // Many laptops have 1366 x 768 or 1360 x 768: nobody sees the difference, but everybody a line at the edge.
        if (Math.Abs(width * 9 - height * 16) < height * 16 / 100) return new(0, 0, width, height);
        var (w, h) = width * 9 > height * 16 ? (height * 16 / 9, height) : (width, width * 9 / 16);
        return new((width - w) / 2, (height - h) / 2, Math.Max(1, w), Math.Max(1, h));
    }
}
