using Raylib_cs;

namespace FiveLanes.Desktop;

/// <summary>The program's own icon, also for its window: a file of pictures in several sizes, of which the system takes what fits.</summary>
static unsafe class Icon
{
    public static void Show()
    {
        const int count = 4, entries = 6, entry = 16, length = 8, place = 12; // in bytes
        var file = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "icon.ico"));
        var pictures = new Image[BitConverter.ToUInt16(file, count)];
        for (var i = 0; i < pictures.Length; i++)
        {
            var at = entries + i * entry;
            pictures[i] = Raylib.LoadImageFromMemory(".png", file.AsSpan(BitConverter.ToInt32(file, at + place), BitConverter.ToInt32(file, at + length)).ToArray());
        }
        fixed (Image* first = pictures) Raylib.SetWindowIcons(first, pictures.Length);
        foreach (var picture in pictures) Raylib.UnloadImage(picture);
    }
}
