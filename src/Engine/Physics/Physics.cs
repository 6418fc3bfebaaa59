using System.Numerics;
using System.Runtime.InteropServices;

namespace FiveLanes.Engine;

/// <summary>All volumes of a world: answers rays and sends overlap events, leave before enter before stay.</summary>
public sealed class Physics
{
    readonly Places places = new();
    readonly List<Volume> moved = [], stirred = [], near = [];
    readonly List<Touch> touching = [], left = [], entered = [], stayed = [];
    readonly HashSet<(int, int)> known = [];
    int lastNumber;

    enum Change { Leave, Enter, Stay }

    /// <summary>Two volumes that overlap, the older one first. It ends when one of them is switched off.</summary>
    /// <param name="Stays">A component wants to be told of it in every step.</param>
    readonly record struct Touch(Volume A, Volume B, int NumberA, int NumberB, bool Stays)
    {
        public bool Exists => Lives(A) && Lives(B) && A.Number == NumberA && B.Number == NumberB;
    }

    static bool Lives(Volume volume) => volume is { Running: true, IsDestroyed: false };

    // Volumes come, move and go

    internal void Add(Volume volume)
    {
        volume.Number = ++lastNumber;
        volume.Object.Volumes++;
        places.Add(volume);
        Stir(volume);
    }

    internal void Remove(Volume volume)
    {
        volume.Object.Volumes--;
        places.Remove(volume);
    }

    /// <summary>An object with volumes was moved.</summary>
    internal void Stir(SceneObject thing)
    {
        var components = thing.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is Volume { Running: true } volume) Stir(volume);
    }

    internal void Stir(Volume volume)
    {
        if (volume.Moved) return;
        volume.Moved = true;
        moved.Add(volume);
    }

    /// <summary>Finds the new places of moved volumes. Every question begins with this.</summary>
    void Look()
    {
        foreach (var volume in moved)
        {
            volume.Moved = false;
            if (!volume.Running) continue;
            volume.Solid = volume.Measure();
            places.Set(volume);
            if (volume.Stirred) continue;
            volume.Stirred = true;
            stirred.Add(volume);
        }
        moved.Clear();
    }

    // Rays

    internal RayHit? First(Vector3 from, Vector3 way, float length, int mask, SceneObject? except, bool triggers)
    {
        RayHit? nearest = null;
        way = Vector3.Normalize(way);
        FindAlong(from, way, length);
        foreach (var volume in near)
            if (Hit(volume, from, way, nearest?.Distance ?? length, mask, except, triggers) is { } hit) nearest = hit;
        return nearest;
    }

    internal void All(List<RayHit> hits, Vector3 from, Vector3 way, float length, int mask, SceneObject? except, bool triggers)
    {
        hits.Clear();
        way = Vector3.Normalize(way);
        FindAlong(from, way, length);
        foreach (var volume in near)
            if (Hit(volume, from, way, length, mask, except, triggers) is { } hit) hits.Add(hit);
        hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
    }

    void FindAlong(Vector3 from, Vector3 way, float length)
    {
        Look();
        places.Find(from, from + way * length, near);
    }

    static RayHit? Hit(Volume volume, Vector3 from, Vector3 way, float length, int mask, SceneObject? except, bool triggers)
    {
        if ((mask & 1 << volume.Object.Layer) == 0 || (volume.Trigger && !triggers) || volume.IsDestroyed) return null;
        if (!volume.Solid.Hit(from, way, length, out var distance, out var normal)) return null;
        for (var at = except == null ? null : volume.Object; at != null; at = at.Parent)
            if (at == except) return null;
        return new(volume, from + way * distance, normal, distance);
    }

    // Overlaps

    internal void SendOverlaps()
    {
        Look();
        left.Clear();
        entered.Clear();
        stayed.Clear();
        FindOld();
        foreach (var volume in stirred) FindNew(volume);
        foreach (var volume in stirred) volume.Stirred = false;
        stirred.Clear();
        entered.Sort(static (a, b) => (a.NumberA, a.NumberB).CompareTo((b.NumberA, b.NumberB)));

        // Components that are called may move, pool and destroy anything: the lists are complete by now, and each call checks again.
        Send(left, Change.Leave);
        Send(entered, Change.Enter);
        Send(stayed, Change.Stay);
        touching.AddRange(entered);
    }

    /// <summary>A road has thousands of volumes that touch each other and don't move: these are only looked at briefly.</summary>
    void FindOld()
    {
        var touches = CollectionsMarshal.AsSpan(touching);
        var kept = 0;
        foreach (ref var touch in touches)
        {
            if (!touch.Exists || ((touch.A.Stirred || touch.B.Stirred) && !touch.A.Solid.Overlaps(touch.B.Solid)))
            {
                left.Add(touch);
                known.Remove((touch.NumberA, touch.NumberB));
                continue;
            }
            if (touch.Stays) stayed.Add(touch);
            touches[kept++] = touch;
        }
        touching.RemoveRange(kept, touches.Length - kept);
    }

    void FindNew(Volume volume)
    {
        if (!Lives(volume)) return;
        var (middle, extent) = (volume.Solid.Middle, volume.Solid.Extent);
        places.Find(middle - extent, middle + extent, near);
        foreach (var other in near)
        {
            if (other == volume || other.IsDestroyed || !(volume.Trigger || other.Trigger)) continue;
            var (a, b) = volume.Number < other.Number ? (volume, other) : (other, volume);
            var hooks = HooksOf(a) | HooksOf(b);
            if ((hooks & HookSet.Overlap) == 0 || known.Contains((a.Number, b.Number)) || !a.Solid.Overlaps(b.Solid)) continue;
            known.Add((a.Number, b.Number));
            entered.Add(new(a, b, a.Number, b.Number, (hooks & HookSet.OverlapStay) != 0));
        }
    }

    static HookSet HooksOf(Volume volume)
    {
        var hooks = HookSet.None;
        var components = volume.Object.Components;
        for (var i = 0; i < components.Count; i++) hooks |= components[i].Overrides;
        return hooks;
    }

    static void Send(List<Touch> touches, Change change)
    {
        foreach (var touch in touches)
        {
            Tell(touch, touch.A, touch.B, change);
            Tell(touch, touch.B, touch.A, change);
        }
    }

    /// <summary>Calls the components on the volume's own object, not those of its parents.</summary>
    static void Tell(in Touch touch, Volume own, Volume other, Change change)
    {
        var components = own.Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            var receiver = components[i];
            if ((receiver.Overrides & HookSet.Overlap) == 0 || !receiver.Running || receiver.IsDestroyed) continue;
            if (change != Change.Leave && !touch.Exists) return;
            try
            {
                if (change == Change.Leave) receiver.OnOverlapLeave(own, other);
                else if (change == Change.Enter) receiver.OnOverlapEnter(own, other);
                else receiver.OnOverlapStay(own, other);
            }
            catch (Exception error) { Log.Error(receiver, error); }
        }
    }
}
