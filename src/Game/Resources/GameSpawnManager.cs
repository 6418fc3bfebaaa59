namespace FiveLanes.Game;

/// <summary>Hands out pooled objects by name; the first call of a name loads its template.</summary>
public sealed class GameSpawnManager : SystemBase
{
    public static GameSpawnManager Instance => World.Current.Single<GameSpawnManager>();

    /// <param name="maxCount">How many to make in advance; counts at the first call of a name.</param>
    public SceneObject? SpawnProp(string name, string path, int maxCount) => null;
    public SceneObject? SpawnRoad(string name, string path, int maxCount) => null;
    public SceneObject? SpawnEffect(string name, string path, int maxCount) => null;
    public SceneObject? SpawnPool1(string name, string path, int maxCount) => null;
    public SceneObject? SpawnUI(string name, string path, int maxCount) => null;

    /// <summary>An effect from Prefabs/Effects/.</summary>
    public SceneObject? SpawnEffect(string name) => SpawnEffect(name, "Prefabs/Effects/" + name, 1);
    public SceneObject? SpawnEffect_Pos(string name, Vector3 position) => null;

    public void DespawnProp(SceneObject? thing) { }
    public void DespawnRoad(SceneObject? thing) { }
    public void DespawnEffect(SceneObject? thing) { }
    public void DespawnPool1(SceneObject? thing) { }
    public void DespawnUI(SceneObject? thing) { }
}
