namespace FiveLanes.Engine;

/// <summary>A method that runs over several ticks.</summary>
public sealed class Routine
{
    readonly Stack<IEnumerator<Wait>> steps = new();
    bool running;

    internal Routine(Component host, IEnumerator<Wait> first)
    {
        Host = host;
        steps.Push(first);
    }

    public bool Done { get; private set; }

    internal Component Host { get; }
    internal Wait Next { get; private set; }

    /// <summary>Tick and clocks at which the present wait began.</summary>
    internal long Since;
    internal double From, RealFrom;

    public void Stop()
    {
        Done = true;
        // A routine may stop itself: its own enumerator is then running and can't be disposed of yet.
        if (!running) End();
    }

    void End()
    {
        foreach (var step in steps) step.Dispose();
        steps.Clear();
    }

    /// <summary>Runs up to the next wait.</summary>
    internal void Advance(Clock clock)
    {
        running = true;
        try
        {
            while (!Done)
            {
                if (!steps.Peek().MoveNext())
                {
                    steps.Pop().Dispose();
                    if (steps.Count == 0) Done = true;
                    continue;
                }
                Next = steps.Peek().Current;
                if (Next.What != Wait.Kind.For) break;
                steps.Push(Next.Inner!);
            }
        }
        catch (Exception error)
        {
            Done = true;
            Log.Error($"routine of {Host.GetType().Name}", error);
        }
        running = false;
        if (Done) End();
        (Since, From, RealFrom) = (clock.Ticks, clock.Now, clock.RealNow);
    }
}
