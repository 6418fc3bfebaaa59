namespace FiveLanes.Game;

/// <summary>All pools of the game, by name. They live as long as the program.</summary>
public sealed class PoolsManager : MonoSingleton<PoolsManager>
{
    /// <summary>Takes back every object of every pool.</summary>
    public void ReleasePools() { }

    /// <summary>Takes an object back into the pool of this name.</summary>
    public void ReturnPrfabToPool(string poolName, SceneObject prefab) { }
}
