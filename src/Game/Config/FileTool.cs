namespace FiveLanes.Game;

/// <summary>Text files in the folder of the saves. The names are not checked: they must be the program's own.</summary>
public static class FileTool
{
    sealed class Lines : Dictionary<string, string>;

    public static string RootPath => World.Current.SaveFolder + "/";

    /// <summary>The lines of the file that was opened last, by their numbers from "0".</summary>
    public static Dictionary<string, string> DataDic => World.Current.Single<Lines>();

    public static void OpenAndReadFile(string fileName)
    {
        var lines = File.ReadAllLines(RootPath + fileName);
        DataDic.Clear();
        for (var i = 0; i < lines.Length; i++) DataDic.Add($"{i}", lines[i]);
    }

    public static void createORwriteFile(string fileName, string info) => FileUtils.CreateOrWriteFile(RootPath + fileName, info);

    /// <summary>The first line.</summary>
    public static string? ReadLine(string fileName) => ReadFile(fileName)?.FirstOrDefault();

    /// <summary>All lines; null, and a report, when the file can't be read.</summary>
    public static string[]? ReadFile(string fileName)
    {
        try { return File.ReadAllLines(RootPath + fileName); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logger.Error(error.Message);
            return null;
        }
    }

    public static bool IsFileExists(string fileName) => File.Exists(RootPath + fileName);
    public static void DelectFile(string fileName) => File.Delete(RootPath + fileName);

    // These two take full paths.
    public static void CopyFolder(string from, string to) => FileUtils.CopyFolder(from, to);
    public static void CopyFile(string from, string to, bool overWrite) => FileUtils.CopyFile(from, to, overWrite);
}
