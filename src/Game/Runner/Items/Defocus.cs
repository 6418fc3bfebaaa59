namespace FiveLanes.Game;

/// <summary>Depth of field for the camera on the same object. The renderer has no such picture yet: this only keeps how it shall be.</summary>
public sealed class Defocus : Component
{
    /// <summary>Passes of each blur.</summary>
    public int Iterations = 4;

    /// <summary>How much smaller the blurred picture is.</summary>
    public int Downsampling = 4;

    // In pixels of the whole picture.
    public float _EdgeSpread = 1, _Blur = 1;
}
