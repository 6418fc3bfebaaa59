namespace FiveLanes.Game;

/// <summary>
/// Sound objects that are used again. A pool's objects are called after it, "Coin_(Clone)1", and by that name they find back.
/// </summary>
public sealed class AudioPoolManager : MonoSingleton<AudioPoolManager>
{
    const string Mark = "_(Clone)";

    /// <summary>Waiting to be used again.</summary>
    readonly Dictionary<string, Queue<SceneObject>> mDicPool = [];

    /// <summary>All that belong to a pool, wherever they are.</summary>
    readonly Dictionary<string, List<SceneObject>> mDicPoolCount = [];

    protected override void Init() => Object.Name = nameof(AudioPoolManager);

    /// <summary>A copy of a template; null if there is none.</summary>
    public SceneObject? Spwan(string name, string? path)
    {
        if (string.IsNullOrEmpty(path)) return null;
        return PopFromPool(name) ?? (World.Current.Assets.Template(path) is { } template ? Keep(name, template.Copy()) : null);
    }

    /// <summary>An empty object.</summary>
    public SceneObject SpwanDefault(string name) => PopFromPool(name) ?? Keep(name, new SceneObject(name));

    /// <summary>An object with a source for the sound at a path; null if there is none.</summary>
    public SceneObject? SpwanAudioSource(string name, string? path)
    {
        if (string.IsNullOrEmpty(path)) return null;
        if (PopFromPool(name) is { } known) return known;
        if (World.Current.Assets.Sound(path) is not { } sound)
        {
            Log.Error("没有这个声音 = " + name);
            return null;
        }
        var made = Keep(name, new SceneObject(name));
        made.Add<SoundSource>().Sound = sound;
        return made;
    }

    /// <summary>The one that has waited longest; null if none waits.</summary>
    public SceneObject? PopFromPool(string name)
    {
        while (mDicPool.TryGetValue(name, out var waiting) && waiting.TryDequeue(out var thing))
        {
            if (!thing.Alive()) continue;
            thing.SetActive(true);
            return thing;
        }
        return null;
    }

    SceneObject Keep(string name, SceneObject thing)
    {
        var all = All(name);
        all.Add(thing);
        return Place(thing, name, all.Count);
    }

    // Made by hand, an object belongs to its pool once it is handed back.
    public SceneObject CreateAudioItem(SceneObject template, string name, int curIndex) => Place(template.Copy(), name, curIndex);
    public SceneObject CreateDefaultItem(string name, int curIndex) => Place(new SceneObject(name), name, curIndex);

    SceneObject Place(SceneObject thing, string name, int curIndex)
    {
        thing.Name = name + Mark + curIndex;
        RecycleToPool(thing, true);
        return thing;
    }

    /// <summary>Puts an object below the pools, switched on or off.</summary>
    public void RecycleToPool(SceneObject thing, bool isActive)
    {
        thing.SetParent(Object);
        thing.SetActive(isActive);
    }

    List<SceneObject> All(string name) => mDicPoolCount.TryGetValue(name, out var all) ? all : mDicPoolCount[name] = [];

    /// <summary>Takes an object back; its name says into which pool.</summary>
    public void Despwan(SceneObject thing)
    {
        if (thing.Name.IndexOf(Mark, StringComparison.Ordinal) is var end && end < 0)
        {
            Log.Info("该物体不符合入池规则");
            return;
        }
        var name = thing.Name[..end];
        if (!All(name).Contains(thing)) All(name).Add(thing);
        if (!mDicPool.TryGetValue(name, out var waiting)) mDicPool[name] = waiting = new();
        if (!waiting.Contains(thing)) waiting.Enqueue(thing);
        RecycleToPool(thing, false);
    }

    protected override void OnDestroyed()
    {
        foreach (var thing in mDicPoolCount.Values.SelectMany(static all => all)) thing.Destroy();
    }
}
