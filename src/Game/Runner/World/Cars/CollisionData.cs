namespace FiveLanes.Game;

/// <summary>Something that a car has touched since its last update.</summary>
public sealed class CollisionData(Volume collider)
{
    public Volume mCollider { get; } = collider;

    /// <summary>The other car, if it is one.</summary>
    public XCMCarBase? mTargetCarBase { get; } = collider.Object.Get<CarBehaviour>()?.pAttachCarBase;

    /// <summary>
    /// Whether it is a space that can be driven through. Cars aren't, though their volumes are triggers too: only triggers report
    /// touches.
    /// </summary>
    public bool mIsTrigger => mCollider.Trigger && mTargetCarBase == null;

    public int Layer => mCollider.Object.Layer;
}
