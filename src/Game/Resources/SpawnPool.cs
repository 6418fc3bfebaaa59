namespace FiveLanes.Game;

/// <summary>Objects that come and go often: taken by the name of their template and handed back instead of destroyed.</summary>
public sealed class SpawnPool(SceneObject group)
{
    readonly Dictionary<string, PrefabPool> names = [];
    readonly Dictionary<SceneObject, PrefabPool> prefabs = [], spawned = [];

    /// <summary>What isn't in use waits under it.</summary>
    public SceneObject Group => group;

    /// <summary>Makes a template known under a name. One that is here already only gets another name.</summary>
    /// <returns>False if it was here.</returns>
    public bool Add(PrefabPool pool, string name)
    {
        var isNew = prefabs.TryAdd(pool.Prefab, pool);
        names.TryAdd(name, prefabs[pool.Prefab]);
        return isNew;
    }

    /// <summary>A switched-on copy of the template with this name; null if there is none, or none left.</summary>
    public SceneObject? Spawn(string name)
    {
        if (!names.TryGetValue(name, out var pool) || pool.Take(group) is not { } thing) return null;
        spawned[thing] = pool;
        thing.SetActive(true);
        return thing;
    }

    /// <summary>Takes an object back. What isn't from here, or is back already, stays as it is.</summary>
    public void Despawn(SceneObject thing)
    {
        if (!spawned.Remove(thing, out var pool) || !thing.Alive()) return;
        thing.SetActive(false);
        thing.SetParent(group, keepPlace: false);
        pool.Return(thing);
    }

    public void DespawnAll()
    {
        foreach (var thing in spawned.Keys.ToArray()) Despawn(thing);
    }
}

/// <summary>The copies of one template in a <see cref="SpawnPool"/>.</summary>
public sealed class PrefabPool(SceneObject prefab, int preloadAmount, int preloadFrames, float preloadDelay)
{
    /// <summary>No more copies than this.</summary>
    const int limitAmount = 10000;

    readonly Queue<SceneObject> waiting = new();
    int made;

    public SceneObject Prefab => prefab;

    /// <summary>Makes copies in advance, spread over some frames.</summary>
    internal IEnumerator<Wait> Preload(SceneObject group)
    {
        if (preloadDelay > 0) yield return Wait.Seconds(preloadDelay);
        for (var frame = 1; frame <= preloadFrames; frame++)
        {
            if (frame > 1) yield return Wait.Tick;
            while (made < Math.Min(limitAmount, preloadAmount * frame / preloadFrames)) waiting.Enqueue(Make(group));
        }
    }

    internal SceneObject? Take(SceneObject group)
    {
        // A waiting copy may have been destroyed with a parent that it was given.
        while (waiting.TryDequeue(out var thing))
            if (thing.Alive()) return thing;
        return made < limitAmount ? Make(group) : null;
    }

    internal void Return(SceneObject thing) => waiting.Enqueue(thing);

    SceneObject Make(SceneObject group)
    {
        made++;
        return prefab.Copy(group, active: false);
    }
}
