namespace FiveLanes.Game;

/// <summary>Hands out pooled objects by name; the first call of a name loads its template.</summary>
public sealed class GameSpawnManager : SystemBase
{
    /// <summary>Names of the pools.</summary>
    public const string PropPool = "Prop", RoadPool = "Road", EffectPool = "Effect", Pool1 = "Pool1", UIPool = "UI", AudioPool = "Audio";

    public static GameSpawnManager Instance => World.Current.Single<GameSpawnManager>();

    /// <param name="maxCount">How many to make in advance; counts at the first call of a name.</param>
    public SceneObject? SpawnProp(string name, string path, int maxCount) => Spawn(PropPool, name, path, maxCount);
    public SceneObject? SpawnRoad(string name, string path, int maxCount) => Spawn(RoadPool, name, path, maxCount);
    public SceneObject? SpawnEffect(string name, string path, int maxCount) => Spawn(EffectPool, name, path, maxCount);
    public SceneObject? SpawnPool1(string name, string path, int maxCount) => Spawn(Pool1, name, path, maxCount);
    public SceneObject? SpawnUI(string name, string path, int maxCount) => Spawn(UIPool, name, path, maxCount);

    /// <summary>An effect from Prefabs/Effects/.</summary>
    public SceneObject? SpawnEffect(string name) => SpawnEffect(name, "Prefabs/Effects/" + name, 1);

    public SceneObject? SpawnEffect_Pos(string name, Vector3 position)
    {
        var effect = SpawnEffect(name);
        if (effect != null) effect.Position = position;
        return effect;
    }

    /// <summary>An object with "Audio/{name}" in a source that is still switched off.</summary>
    /// <param name="path">Ignored: the name tells where a sound lies.</param>
    public SceneObject? SpawnAudio(string name, string path, int maxCount)
    {
        if (World.Current.Assets.Sound("Audio/" + name) is not { } sound)
        {
            Log.Error("没有这个声音");
            return null;
        }
        var pools = PoolsManager.Instance;
        if (pools.GetPrefabFromPool(AudioPool, name) is not { } thing)
        {
            var pattern = new SceneObject(name, pools.Object);
            pattern.SetActive(false);
            pattern.Add<SoundSource>().Enabled = false;
            pools.AddPrefabToPool(AudioPool, pools.CreatePrefabItem(pattern, maxCount, 1, 0), name);
            thing = pools.GetPrefabFromPool(AudioPool, name)!;
        }
        thing.Get<SoundSource>()!.Sound = sound;
        return thing;
    }

    public void DespawnProp(SceneObject? thing) => Despawn(PropPool, thing);
    public void DespawnRoad(SceneObject? thing) => Despawn(RoadPool, thing);
    public void DespawnEffect(SceneObject? thing) => Despawn(EffectPool, thing);
    public void DespawnPool1(SceneObject? thing) => Despawn(Pool1, thing);
    public void DespawnUI(SceneObject? thing) => Despawn(UIPool, thing);
    public void DespawnAudio(SceneObject? thing) => Despawn(AudioPool, thing);

    static SceneObject? Spawn(string pool, string name, string path, int maxCount) => PoolsManager.Instance.Spawn(pool, name, path, maxCount);

    static void Despawn(string pool, SceneObject? thing)
    {
        if (thing.Alive()) PoolsManager.Instance.ReturnPrfabToPool(pool, thing);
    }
}
