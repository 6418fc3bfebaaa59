namespace FiveLanes.Game;

/// <summary>Files by full path: UTF-8 without a mark, line feeds.</summary>
public static class FileUtils
{
    /// <summary>Empty when there is no such file.</summary>
    public static string LoadFile(string fileName) => File.Exists(fileName) ? File.ReadAllText(fileName) : "";

    public static byte[]? LoadByteFromFile(string fileName) => File.Exists(fileName) ? File.ReadAllBytes(fileName) : null;

    /// <summary>Makes the folder when missing; a crash leaves the old file.</summary>
    public static void SaveText(string fileName, string text) => SafeFile.Write(fileName, text);

    public static void SaveBytes(string fileName, byte[] buffer) => SafeFile.Write(fileName, buffer);

    public static void CreateOrWriteFile(string fileName, string text) => SafeFile.Write(fileName, text + "\n");

    public static void CopyFolder(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (var folder in Directory.GetDirectories(from)) CopyFolder(folder, Path.Combine(to, Path.GetFileName(folder)));
        foreach (var file in Directory.GetFiles(from)) CopyFile(file, Path.Combine(to, Path.GetFileName(file)), overWrite: true);
    }

    public static void CopyFile(string from, string to, bool overWrite)
    {
        if (overWrite || !File.Exists(to)) File.Copy(from, to, overWrite);
    }
}
