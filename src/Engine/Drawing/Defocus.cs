namespace FiveLanes.Engine;

/// <summary>Makes the camera on the same object see far things out of focus.</summary>
public sealed class Defocus : Component
{
    /// <summary>Passes of each blur.</summary>
    public int Iterations = 4;

    /// <summary>How much smaller the blurred picture is.</summary>
    public int Downsampling = 4;

    // How far the borders of near things and the far picture are smeared, in pixels of the whole picture.
    public float _EdgeSpread = 1, _Blur = 1;
}
