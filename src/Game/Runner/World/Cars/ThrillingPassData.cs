namespace FiveLanes.Game;

/// <summary>The obstacle ahead of the player's car.</summary>
public sealed class ThrillingPassData
{
    public SceneObject? mObstacleObject { get; private set; }
    public float mDistance { get; private set; }

    public void Set(RayHit? hit) => (mObstacleObject, mDistance) = (hit?.Object, hit?.Distance ?? 0);
    public void Reset() => Set(null);
}
