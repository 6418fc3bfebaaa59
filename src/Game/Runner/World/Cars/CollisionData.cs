namespace FiveLanes.Game;

/// <summary>Something that a car has touched since its last update.</summary>
public sealed class CollisionData(Volume collider)
{
    public Volume mCollider { get; } = collider;

    /// <summary>The other car, if it is one.</summary>
    public XCMCarBase? mTargetCarBase { get; } = collider.Object.Get<CarBehaviour>()?.pAttachCarBase;

    /// <summary>A space to be in. Cars are solid to each other, though their volumes are such spaces: only those tell of touches.</summary>
    public bool mIsTrigger => mCollider.Trigger && mTargetCarBase == null;

    public int Layer => mCollider.Object.Layer;
}
