using System.Text;

namespace FiveLanes.Engine;

/// <summary>Files that a crash or a full disk can't leave half written.</summary>
public static class SafeFile
{
    static readonly UTF8Encoding Plain = new(encoderShouldEmitUTF8Identifier: false);

    /// <summary>Writes a new file beside the old one, flushes it and puts it in the old one's place.</summary>
    /// <param name="keepOld">Where the old one goes; it must be there then.</param>
    public static void Write(string path, string text, string? keepOld = null) => Write(path, Plain.GetBytes(text), keepOld);

    public static void Write(string path, ReadOnlySpan<byte> bytes, string? keepOld = null)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var neighbour = path + ".new";
        using (var file = File.Create(neighbour))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }
        if (keepOld != null) File.Replace(neighbour, path, keepOld);
        else File.Move(neighbour, path, overwrite: true);
    }
}
