namespace FiveLanes.Game;

/// <summary>Timers that run on threads of their own and know no pause; the boot object stops them with itself.</summary>
public sealed class TimeTool : SingletonNoMono<TimeTool>
{
    readonly List<System.Timers.Timer> timers = [];

    /// <summary>Calls the handler at this interval. What it does to the game must go through <see cref="World.Post"/>.</summary>
    public System.Timers.Timer CreatBackCount(double totalSeconds, System.Timers.ElapsedEventHandler handler)
    {
        var timer = new System.Timers.Timer(TimeSpan.FromSeconds(totalSeconds));
        timer.Elapsed += handler;
        timer.Start();
        timers.Add(timer);
        return timer;
    }

    public void AutoStop()
    {
        foreach (var timer in timers) timer.Dispose();
        timers.Clear();
    }
}
