namespace FiveLanes.Engine;

/// <summary>
/// Reserves a folder for this program until it ends, also by a crash. A second program can only ask the first to show its window.
/// </summary>
public sealed class FolderLock : IDisposable
{
    const int LookEvery = 500; // milliseconds

    /// <summary>Null where nothing can be written: then nothing can be damaged either.</summary>
    readonly FileStream? held;
    readonly Timer looking;

    /// <summary>Another start has asked for this program. Raised on a thread of its own.</summary>
    public event Action? Called;

    FolderLock(FileStream? held, string call)
    {
        this.held = held;
        looking = new(_ => Look(call), null, LookEvery, LookEvery);
    }

    void Look(string call)
    {
        try
        {
            if (!File.Exists(call)) return;
            File.Delete(call);
            Called?.Invoke();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { } // the next look has another try
    }

    /// <summary>Null when another program has the folder; that program has then been asked to show its window.</summary>
    public static FolderLock? Take(string folder)
    {
        var (path, call) = (Path.Combine(folder, "running"), Path.Combine(folder, "running.call"));
        try
        {
            Directory.CreateDirectory(folder);
            return new(new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None), call);
        }
        catch (IOException) when (IsHeld(path))
        {
            try { SafeFile.Write(call, ""); }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException) { } // then its window stays where it is
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return new(null, call); }
    }

    /// <summary>Another program has it; otherwise the folder can't be written to, and an old file lies there.</summary>
    static bool IsHeld(string path)
    {
        try
        {
            using var free = File.OpenRead(path);
            return false;
        }
        catch (IOException) { return File.Exists(path); }
    }

    public void Dispose()
    {
        looking.Dispose();
        held?.Dispose();
    }
}
