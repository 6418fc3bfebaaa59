namespace FiveLanes.Engine;

/// <summary>What a routine yields: when it goes on. A wait ends at the nearest tick.</summary>
public readonly struct Wait
{
    internal enum Kind : byte { Tick, EndOfTick, Seconds, RealSeconds, For }

    internal readonly Kind What;
    internal readonly float Time;
    internal readonly IEnumerator<Wait>? Inner;

    Wait(Kind what, float time = 0, IEnumerator<Wait>? inner = null) => (What, Time, Inner) = (what, time, inner);

    /// <summary>Goes on in the next tick.</summary>
    public static Wait Tick => default;

    /// <summary>Goes on after everything else in this tick.</summary>
    public static Wait EndOfTick => new(Kind.EndOfTick);

    /// <summary>Game seconds: they stand still in a pause.</summary>
    public static Wait Seconds(float time) => new(Kind.Seconds, time);

    public static Wait RealSeconds(float time) => new(Kind.RealSeconds, time);

    /// <summary>Goes on when the other routine has ended.</summary>
    public static Wait For(IEnumerator<Wait> routine) => new(Kind.For, inner: routine);
}
