using FiveLanes.Engine;
using Raylib_cs;

namespace FiveLanes.Desktop;

/// <summary>Smears a picture away from its middle, as a fast ride does.</summary>
sealed unsafe class Blur(Textures textures)
{
    readonly Shader shader = new("blur");
    readonly uint triangle = Rlgl.LoadVertexArray();
    RenderTexture? picture;

    /// <summary>From here on everything is drawn into a picture of this size.</summary>
    public void Begin(int width, int height)
    {
        if (picture == null || (picture.Width, picture.Height) != (width, height))
        {
            picture?.Release();
            picture = new(width, height, "blurred");
        }
        Rlgl.EnableFramebuffer(textures.Target(picture).Frame);
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.DisableScissorTest();
    }

    /// <summary>Shows the picture in the window.</summary>
    /// <param name="area">Left, lower, width, height in pixels.</param>
    /// <param name="reach">Share of its distance from the middle by which a point is smeared.</param>
    public void End((int X, int Y, int Width, int Height) area, float reach)
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(area.X, area.Y, area.Width, area.Height);
        shader.Use();
        shader.Set("reach", reach);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(textures.Get(picture));
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.EnableVertexArray(triangle);
        Rlgl.DrawVertexArray(0, 3);
    }
}
