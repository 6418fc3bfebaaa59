namespace FiveLanes.Game;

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
