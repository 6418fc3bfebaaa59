namespace FiveLanes.Game;

/// <summary>
/// Writes all reports of a run to "outLog.txt" beside the saves; the next run replaces it. Debug runs also show the errors.
/// </summary>
public sealed class ErrorOutLog : Component
{
    const int ShownLines = 21;

    readonly List<string> mWriteTxt = [];
    readonly Queue<string> mLines = [];
    Label? mScreen;
    bool isCanWriteFile;

    /// <summary>Nothing is written or shown.</summary>
    public bool isNotPrintAndRecord { get; set; }

    static string OutPath => Path.Combine(World.Current.SaveFolder, "outLog.txt");

    protected override void OnStart() => listenErrorAndWriteToFile(true);

    /// <summary>Begins a new log.</summary>
    /// <param name="writeToFile">Otherwise errors are only shown.</param>
    public void listenErrorAndWriteToFile(bool writeToFile)
    {
        (isNotPrintAndRecord, isCanWriteFile) = (false, writeToFile);
        World.Current.Journal.Written -= HandleLog;
        if (SystemCaller.Instance.GameDebug) mScreen ??= MakeScreen(nameof(ErrorOutLog));
        try
        {
            Directory.CreateDirectory(World.Current.SaveFolder);
            File.Delete(OutPath);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Error("the last run's log stays", error); }
        foreach (var (level, text) in World.Current.Journal.Lines) HandleLog(level, text);
        World.Current.Journal.Written += HandleLog;
        Log.Info("This is written to " + OutPath);
    }

    protected override void OnDestroyed() => World.Current.Journal.Written -= HandleLog;

    void HandleLog(LogLevel level, string text)
    {
        if (isNotPrintAndRecord) return;
        if (isCanWriteFile) mWriteTxt.Add(text);
        if (mScreen == null || level != LogLevel.Error) return;
        // The message, then where it came from.
        foreach (var line in text.Split('\n', 2)) mLines.Enqueue(line);
        while (mLines.Count > ShownLines) mLines.Dequeue();
        mScreen.Text = string.Join('\n', mLines);
    }

    protected override void Update() => forceUpdate();

    /// <summary>Writes at once what waits for the end of the tick.</summary>
    public void forceUpdate()
    {
        if (isNotPrintAndRecord || mWriteTxt.Count == 0) return;
        try { File.AppendAllLines(OutPath, mWriteTxt); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Stops listening: every failed write would add another report.
            World.Current.Journal.Written -= HandleLog;
            Log.Error("no more log", error);
        }
        mWriteTxt.Clear();
    }

    /// <summary>Lies over all pages.</summary>
    internal static Label? MakeScreen(string name)
    {
        if (UIManager.Instance.pUICamera is not { } camera) return null;
        var screen = new SceneObject(name, camera.Object) { LocalPosition = new(0, 0, 1) };
        screen.Add<Canvas>().SortingOrder = short.MaxValue;
        screen.Add<Rect>().Size = new(1260, 700);
        var label = screen.Add<Label>();
        (label.Size, label.Width, label.Align, label.Color) = (20, 1260, Align.Left, new(1, 0, 0));
        return label;
    }
}
