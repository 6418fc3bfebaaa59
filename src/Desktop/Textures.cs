using FiveLanes.Engine;
using Raylib_cs;

namespace FiveLanes.Desktop;

/// <summary>Pictures on the graphics card. Their colours are multiplied with their alpha, so that soft edges have no dark rim.</summary>
sealed unsafe class Textures
{
    readonly Dictionary<Texture, uint> loaded = [];
    readonly Dictionary<RenderTexture, (uint Frame, uint Picture, uint Depth)> drawn = [];
    readonly uint white = Rlgl.GetTextureIdDefault();

    public uint Get(Texture? texture)
    {
        if (texture == null) return white;
        if (texture is RenderTexture target) return Target(target).Picture;
        if (!loaded.TryGetValue(texture, out var id)) loaded[texture] = id = Load(texture.File);
        return id;
    }

    static uint Load(string file)
    {
        var image = Raylib.LoadImage(file);
        if (image.Format != PixelFormat.UncompressedGrayscale)
        {
            Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8A8);
            Raylib.ImageAlphaPremultiply(ref image);
        }
        var id = Rlgl.LoadTexture(image.Data, image.Width, image.Height, image.Format, 1);
        Raylib.UnloadImage(image);
        Smooth(id);
        return id;
    }

    static void Smooth(uint id)
    {
        const int minFilter = 0x2801, magFilter = 0x2800, wrapS = 0x2802, wrapT = 0x2803, linear = 0x2601, clampToEdge = 0x812F;
        Rlgl.TextureParameters(id, magFilter, linear);
        Rlgl.TextureParameters(id, minFilter, linear);
        Rlgl.TextureParameters(id, wrapS, clampToEdge);
        Rlgl.TextureParameters(id, wrapT, clampToEdge);
    }

    public (uint Frame, uint Picture, uint Depth) Target(RenderTexture target)
    {
        if (drawn.TryGetValue(target, out var known)) return known;
        var frame = Rlgl.LoadFramebuffer();
        var picture = Rlgl.LoadTexture(null, target.Width, target.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        var depth = Rlgl.LoadTextureDepth(target.Width, target.Height, true);
        Smooth(picture);
        Rlgl.FramebufferAttach(frame, picture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.FramebufferAttach(frame, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        return drawn[target] = (frame, picture, depth);
    }

    /// <summary>Frees the drawn pictures that the game has given back.</summary>
    public void Sweep()
    {
        foreach (var (target, (frame, picture, _)) in drawn)
            if (target.Released)
            {
                Rlgl.UnloadTexture(picture);
                Rlgl.UnloadFramebuffer(frame); // takes the depth with it
                drawn.Remove(target);
            }
    }
}
