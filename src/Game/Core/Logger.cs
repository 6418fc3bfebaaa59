namespace FiveLanes.Game;

/// <summary>
/// The game's reports, with time stamp and, in two forms, the class that reports. <see cref="Engine.Log"/> writes to the same place
/// without these, also when <see cref="ShowLog"/> is off.
/// </summary>
public static class Logger
{
    public const string TIME_FORMAT = "yyyy-MM-dd HH：mm：ss：ffff";
    public const string LOG_FORMAT = "【{0}】Log: {1}";
    public const string LOG_BY_TYPE_FORMAT = "【{0}】Log by Type: {1} - {2}";
    public const string LOG_BY_OBJECT_FORMAT = "【{0}】Log by Object: {1} - {2}";

    /// <summary>When off, nothing below writes. On unless the settings say otherwise.</summary>
    public static bool ShowLog
    {
        get => Settings.Flag(nameof(ShowLog), otherwise: true);
        set => Settings.Set(nameof(ShowLog), value ? "1" : "0");
    }

    public static void Log(string msg) => Write(LogLevel.Info, LOG_FORMAT, msg);
    public static void Warning(string msg) => Write(LogLevel.Warning, LOG_FORMAT, msg);
    public static void Error(string msg) => Write(LogLevel.Error, LOG_FORMAT, msg);

    public static void LogByObject(string msg, object? obj) => Write(LogLevel.Info, LOG_BY_OBJECT_FORMAT, NameOf(obj), msg);
    public static void WarningByObject(string msg, object? obj) => Write(LogLevel.Warning, LOG_BY_OBJECT_FORMAT, NameOf(obj), msg);
    public static void ErrorByObject(string msg, object? obj) => Write(LogLevel.Error, LOG_BY_OBJECT_FORMAT, NameOf(obj), msg);

    public static void LogByType<T>(string msg) => Write(LogLevel.Info, LOG_BY_TYPE_FORMAT, typeof(T).Name, msg);
    public static void WarningByType<T>(string msg) => Write(LogLevel.Warning, LOG_BY_TYPE_FORMAT, typeof(T).Name, msg);
    public static void ErrorByType<T>(string msg) => Write(LogLevel.Error, LOG_BY_TYPE_FORMAT, typeof(T).Name, msg);

    static string NameOf(object? obj) => obj?.GetType().Name ?? "nothing";

    static void Write(LogLevel level, string format, params string[] parts)
    {
        if (!ShowLog) return;
        var time = World.Current.Date().ToString(TIME_FORMAT);
        Engine.Log.Write(level, string.Format(format, [time, .. parts]));
    }
}
