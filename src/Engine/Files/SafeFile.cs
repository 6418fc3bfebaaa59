using System.Text;

namespace FiveLanes.Engine;

/// <summary>Files that a crash or a full disk can't leave half written.</summary>
public static class SafeFile
{
    static readonly UTF8Encoding Plain = new(encoderShouldEmitUTF8Identifier: false);

    /// <summary>Writes a neighbour, flushes it and puts it in the old one's place.</summary>
    public static void Write(string path, string text) => Write(path, Plain.GetBytes(text));

    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var neighbour = path + ".new";
        using (var file = File.Create(neighbour))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }
        File.Move(neighbour, path, overwrite: true);
    }

    /// <summary>Keeps an unreadable file beside the new one under a name of its own; returns that name.</summary>
    public static string KeepAside(string path)
    {
        var aside = $"{path}.bad";
        for (var i = 2; File.Exists(aside); i++) aside = $"{path}.bad{i}";
        File.Move(path, aside);
        return aside;
    }
}
