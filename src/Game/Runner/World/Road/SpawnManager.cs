namespace FiveLanes.Game;

/// <summary>Pooled things of the runner's road, by their rows in the tables of <see cref="CfgCollectorManager"/>.</summary>
public sealed class SpawnManager : SystemBase
{
    const string EFFECT_PATH = "Prefabs/DLEffects/{0}";

    public static SpawnManager Instance => World.Current.Single<SpawnManager>();

    static CfgCollectorManager Tables => CfgCollectorManager.Instance;

    /// <param name="maxCount">How many to make in advance; counts at the first call for a template.</param>
    /// <returns>Null without a row or template; the other calls do the same.</returns>
    public SceneObject? SpawnItem(int itemId, int maxCount) => Spawn(GameParam.ITEM_POOL, itemId, Tables.pItemCfgReader.GetData(itemId)?.pResPath, maxCount);
    public SceneObject? SpawnRoad(int roadId, int maxCount) => Spawn(GameParam.ROAD_POOL, roadId, Tables.pRoadCfgReader.GetData(roadId)?.pResPath, maxCount);
    public SceneObject? SpawnScenery(int sceneryId, int maxCount) => Spawn(GameParam.SCENERY_POOL, sceneryId, Tables.pSceneryCfgReader.GetData(sceneryId)?.pResPath, maxCount);

    public SceneObject? SpawnItemByPath(string path, int maxCount) => PoolsManager.Instance.Spawn(GameParam.ITEM_POOL, path, path, maxCount);
    public SceneObject? SpawnEffect(string effectId, int maxCount) => PoolsManager.Instance.Spawn(GameParam.EFFECT_POOL, effectId, string.Format(EFFECT_PATH, effectId), maxCount);
    public SceneObject? SpawnEffectByPath(string path, int maxCount) => PoolsManager.Instance.Spawn(GameParam.EFFECT_POOL, path, path, maxCount);

    public void DespawnItem(SceneObject? thing) => Despawn(GameParam.ITEM_POOL, thing);
    public void DespawnRoad(SceneObject? thing) => Despawn(GameParam.ROAD_POOL, thing);
    public void DespawnScenery(SceneObject? thing) => Despawn(GameParam.SCENERY_POOL, thing);
    public void DespawnEffect(SceneObject? thing) => Despawn(GameParam.EFFECT_POOL, thing);

    static SceneObject? Spawn(string pool, int id, string? path, int maxCount) =>
        path == null ? null : PoolsManager.Instance.Spawn(pool, id.ToString(), path, maxCount);

    static void Despawn(string pool, SceneObject? thing)
    {
        if (thing.Alive()) PoolsManager.Instance.ReturnPrfabToPool(pool, thing);
    }
}
