namespace FiveLanes.Game;

/// <summary>All pools of the game, by name. They and what they hold stay when another scene is loaded.</summary>
public sealed class PoolsManager : MonoSingleton<PoolsManager>
{
    readonly Dictionary<string, SpawnPool> SpawnPoolDic = [];

    /// <summary>Made when first asked for.</summary>
    public SpawnPool GetPoolByName(string poolName)
    {
        if (!SpawnPoolDic.TryGetValue(poolName, out var pool))
            SpawnPoolDic[poolName] = pool = new(new SceneObject(poolName, Object));
        return pool;
    }

    /// <param name="maxCount">How many copies to make in advance, over loadFrames frames after delayTm seconds.</param>
    public PrefabPool CreatePrefabItem(SceneObject vPrefab, int maxCount, int loadFrames, float delayTm) => new(vPrefab, maxCount, loadFrames, delayTm);

    /// <summary>Makes a template known under a name. One that the pool has already only gets another name.</summary>
    public void AddPrefabToPool(string poolName, PrefabPool prefabPool, string keyName)
    {
        var pool = GetPoolByName(poolName);
        if (pool.Add(prefabPool, keyName)) StartRoutine(prefabPool.Preload(pool.Group));
    }

    /// <summary>Null when no template has this name.</summary>
    public SceneObject? GetPrefabFromPool(string poolName, string prefabName) => GetPoolByName(poolName).Spawn(prefabName);

    /// <summary>The same, but an unknown name is first given the template at the path, with maxCount copies made in advance.</summary>
    /// <returns>Null when there is no such template.</returns>
    public SceneObject? Spawn(string poolName, string prefabName, string path, int maxCount)
    {
        if (GetPrefabFromPool(poolName, prefabName) is { } ready) return ready;
        if (World.Current.Assets.Template(path) is not { } template) return null;
        AddPrefabToPool(poolName, CreatePrefabItem(template, maxCount, 1, 0), prefabName);
        return GetPrefabFromPool(poolName, prefabName);
    }

    public void ReturnPrfabToPool(string poolName, SceneObject prefab) => GetPoolByName(poolName).Despawn(prefab);

    /// <summary>Removes a pool and destroys everything it made.</summary>
    public void RemovePool(string poolName)
    {
        if (!SpawnPoolDic.Remove(poolName, out var pool)) return;
        pool.DespawnAll();
        pool.Group.Destroy();
    }

    /// <summary>Takes back every object of every pool.</summary>
    public void ReleasePools()
    {
        foreach (var pool in SpawnPoolDic.Values) pool.DespawnAll();
    }
}
