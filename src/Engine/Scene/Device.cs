namespace FiveLanes.Engine;

/// <summary>What the program with the window knows of the computer; without a window little is known.</summary>
public sealed record Device
{
    /// <summary>Pixels of the window.</summary>
    public Func<(int Width, int Height)> Screen { get; init; } = static () => ((int)Rect.Page.X, (int)Rect.Page.Y);
    public string Processor { get; init; } = "";
    public string Graphics { get; init; } = "";

    /// <summary>MB; 0 when the driver doesn't tell.</summary>
    public int GraphicsMemory { get; init; }

    /// <summary>How finely pictures are drawn.</summary>
    public string Quality { get; init; } = "";
}
