namespace FiveLanes.Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>The one log, for all threads. Errors are written here and the game goes on.</summary>
public static class Log
{
    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warning(string text) => Write(LogLevel.Warning, text);
    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>Once: what fails in one tick mostly fails in the next, too, and a night of such reports would fill the disk.</summary>
    public static void Error(string where, Exception error) => World.AtHome(() =>
    {
        var text = $"{where}: {error}";
        if (!World.Current.Journal.Lines.Contains((LogLevel.Error, text))) Error(text);
    });

    public static void Error(Component where, Exception error) => Error($"{where.GetType().Name} on {where.Object.Path}", error);

    public static void Write(LogLevel level, string text) => World.AtHome(() => World.Current.Journal.Write(level, text));
}

/// <summary>What a world has logged; the program prints it, tests read it.</summary>
public sealed class Journal
{
    readonly Queue<(LogLevel Level, string Text)> last = new();

    /// <summary>The last 1,000 lines.</summary>
    public IReadOnlyCollection<(LogLevel Level, string Text)> Lines => last;

    public event Action<LogLevel, string>? Written;

    internal void Write(LogLevel level, string text)
    {
        if (last.Count == 1000) last.Dequeue();
        last.Enqueue((level, text));
        Written?.Invoke(level, text);
    }

    public void Clear() => last.Clear();
}
