namespace FiveLanes.Engine;

/// <summary>All running routines, in the order in which they were started.</summary>
sealed class Routines(World world)
{
    readonly List<Routine> running = [];

    public Routine Start(Component host, IEnumerator<Wait> steps)
    {
        var routine = new Routine(host, steps);
        if (!host.Alive() || !host.Object.ActiveInTree)
        {
            Log.Warning($"{host.GetType().Name} on {host.Object.Path} is inactive: its routine does not start");
            routine.Stop();
            return routine;
        }
        running.Add(routine);
        routine.Advance(world.Clock);
        return routine;
    }

    /// <param name="host">Only this component's.</param>
    public void StopAll(SceneObject thing, Component? host = null)
    {
        // By index: what a routine does last may start another one.
        for (int i = 0, count = running.Count; i < count; i++)
            if (running[i].Host.Object == thing && (host == null || running[i].Host == host)) running[i].Stop();
    }

    public void Run()
    {
        for (int i = 0, count = running.Count; i < count; i++)
            if (!running[i].Done && IsDue(running[i])) running[i].Advance(world.Clock);
        running.RemoveAll(static r => r.Done);
    }

    public void RunEndOfTick()
    {
        for (int i = 0, count = running.Count; i < count; i++)
            if (!running[i].Done && running[i].Next.What == Wait.Kind.EndOfTick) running[i].Advance(world.Clock);
    }

    bool IsDue(Routine routine)
    {
        var clock = world.Clock;
        if (routine.Since == clock.Ticks) return false;
        return routine.Next.What switch
        {
            Wait.Kind.Tick => true,
            Wait.Kind.Seconds => Over(clock.Now - routine.From, clock.Delta),
            Wait.Kind.RealSeconds => Over(clock.RealNow - routine.RealFrom, clock.RealDelta),
            _ => false,
        };
        // The tick that is nearest to the end of the wait; none in a pause.
        bool Over(double passed, float delta) => delta > 0 && passed >= routine.Next.Time - delta / 2;
    }
}
