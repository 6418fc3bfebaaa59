using FiveLanes.Engine;
using Raylib_cs;

namespace FiveLanes.Desktop;

/// <summary>Smears a picture away from its middle, as a fast ride does.</summary>
sealed unsafe class Blur(Textures textures)
{
    readonly Shader shader = new("blur");
    readonly uint triangle = Rlgl.LoadVertexArray();
    RenderTexture? picture;

    /// <summary>What is to be smeared is drawn into this.</summary>
    public RenderTexture Picture(int width, int height)
    {
        if (picture != null && (picture.Width, picture.Height) == (width, height)) return picture;
        picture?.Release();
        return picture = new(width, height, "blurred");
    }

    /// <param name="reach">Share of its distance from the middle by which a point is smeared.</param>
    public void Show(Area area, float reach)
    {
        Rlgl.Viewport(area.X, area.Y, area.Width, area.Height);
        shader.Use();
        shader.Set("reach", reach);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(textures.Get(picture));
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableVertexArray(triangle);
        Rlgl.DrawVertexArray(0, 3);
    }
}
