namespace FiveLanes.Desktop;

static class Disk
{
    /// <summary>What can't be read now, such as from a stick that was pulled out, is empty: one picture or sound is missing, and the game goes on.</summary>
    public static byte[] Read(string file)
    {
        try { return File.ReadAllBytes(file); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return []; }
    }
}
