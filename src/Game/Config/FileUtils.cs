namespace FiveLanes.Game;

/// <summary>Whole files by their full path. Missing folders are made; a file is replaced only when the new one is complete.</summary>
public static class FileUtils
{
    /// <summary>Empty when there is no file.</summary>
    public static string LoadFile(string fileName) => File.Exists(fileName) ? File.ReadAllText(fileName) : "";

    public static byte[]? LoadByteFromFile(string fileName) => File.Exists(fileName) ? File.ReadAllBytes(fileName) : null;

    public static void SaveText(string fileName, string text) => SafeFile.Write(fileName, text);
    public static void SaveBytes(string fileName, byte[] buffer) => SafeFile.Write(fileName, buffer);

    /// <summary>Ends the text with a line break.</summary>
    public static void CreateOrWriteFile(string fileName, string text) => SafeFile.Write(fileName, text + "\n");

    /// <summary>Copies all files of a folder into another one and replaces those of the same name.</summary>
    public static void CopyFolder(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (var folder in Directory.GetDirectories(from)) CopyFolder(folder, Path.Combine(to, Path.GetFileName(folder)));
        foreach (var file in Directory.GetFiles(from)) CopyFile(file, Path.Combine(to, Path.GetFileName(file)), overWrite: true);
    }

    /// <param name="overWrite">Otherwise an existing file is an error.</param>
    public static void CopyFile(string from, string to, bool overWrite) => File.Copy(from, to, overWrite);
}
