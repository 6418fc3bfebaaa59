using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>A clip: places and turns of named nodes over some seconds.</summary>
/// <param name="Next">The clip that follows. Its own name: it begins again; empty: the last pose stays.</param>
/// <param name="Trigger">Calls it, beside its name.</param>
public sealed record Motion(string Name, float Length, Track[] Tracks, string Next = "", string Trigger = "")
{
    public bool Loops => Next == Name;
}

/// <summary>
/// What one node does in a clip, looked up <see cref="Rate"/> times a second. No places or no turns: the clip leaves them
/// alone; a single one holds all the time.
/// </summary>
public sealed class Track(string node, Vector3[] places, Quaternion[] turns)
{
    public const int Rate = 30;

    public string Node { get; } = node;
    public bool HasPlaces => places.Length > 0;
    public bool HasTurns => turns.Length > 0;

    public Vector3 Place(float time)
    {
        var (index, share) = Spot(time, places.Length);
        return share == 0 ? places[index] : Vector3.Lerp(places[index], places[index + 1], share);
    }

    public Quaternion Turn(float time)
    {
        var (index, share) = Spot(time, turns.Length);
        return share == 0 ? turns[index] : Quaternion.Lerp(turns[index], turns[index + 1], share);
    }

    static (int Index, float Share) Spot(float time, int count)
    {
        var at = time * Rate;
        if (at <= 0) return (0, 0);
        if (at >= count - 1) return (count - 1, 0);
        return ((int)at, at - (int)at);
    }
}
