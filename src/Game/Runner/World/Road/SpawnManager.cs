namespace FiveLanes.Game;

/// <summary>Pooled things of the runner's road, by their rows in the tables of <see cref="CfgCollectorManager"/>.</summary>
public sealed class SpawnManager : SystemBase
{
    const string EFFECT_PATH = "Prefabs/DLEffects/{0}";
    const string ItemPool = "ItemPool", RoadPool = "RoadPool", SceneryPool = "SceneryPool", EffectPool = "EffectPool";

    public static SpawnManager Instance => World.Current.Single<SpawnManager>();

    static CfgCollectorManager Tables => CfgCollectorManager.Instance;

    /// <param name="maxCount">How many to make in advance; counts at the first call for a template.</param>
    /// <returns>Null without a row or template; the other calls do the same.</returns>
    public SceneObject? SpawnItem(int itemId, int maxCount) => Spawn(ItemPool, itemId, Tables.pItemCfgReader.GetData(itemId)?.pResPath, maxCount);
    public SceneObject? SpawnRoad(int roadId, int maxCount) => Spawn(RoadPool, roadId, Tables.pRoadCfgReader.GetData(roadId)?.pResPath, maxCount);
    public SceneObject? SpawnScenery(int sceneryId, int maxCount) => Spawn(SceneryPool, sceneryId, Tables.pSceneryCfgReader.GetData(sceneryId)?.pResPath, maxCount);

    public SceneObject? SpawnItemByPath(string path, int maxCount) => PoolsManager.Instance.Spawn(ItemPool, path, path, maxCount);
    public SceneObject? SpawnEffect(string effectId, int maxCount) => PoolsManager.Instance.Spawn(EffectPool, effectId, string.Format(EFFECT_PATH, effectId), maxCount);
    public SceneObject? SpawnEffectByPath(string path, int maxCount) => PoolsManager.Instance.Spawn(EffectPool, path, path, maxCount);

    public void DespawnItem(SceneObject? thing) => Despawn(ItemPool, thing);
    public void DespawnRoad(SceneObject? thing) => Despawn(RoadPool, thing);
    public void DespawnScenery(SceneObject? thing) => Despawn(SceneryPool, thing);
    public void DespawnEffect(SceneObject? thing) => Despawn(EffectPool, thing);

    static SceneObject? Spawn(string pool, int id, string? path, int maxCount) =>
        path == null ? null : PoolsManager.Instance.Spawn(pool, id.ToString(), path, maxCount);

    static void Despawn(string pool, SceneObject? thing)
    {
        if (thing.Alive()) PoolsManager.Instance.ReturnPrfabToPool(pool, thing);
    }
}
