namespace FiveLanes.Game;

/// <summary>Something that a car has touched since its last update.</summary>
public sealed class CollisionData
{
    public CollisionData(Volume collider)
    {
        mCollider = collider;
        mTargetCarBase = collider.Object.Get<CarBehaviour>()?.pAttachCarBase;
        mCurrentVelocity = mTargetCarBase?.pCarAI.pCurrentVelocity ?? Vector3.Zero;
    }

    public Volume mCollider { get; }

    /// <summary>The other car, if it is one.</summary>
    public XCMCarBase? mTargetCarBase { get; }

    /// <summary>Speed of the other car; the largest of several touches.</summary>
    public Vector3 mCurrentVelocity { get; set; }

    /// <summary>
    /// Whether it is a space that can be driven through. Cars aren't, though their volumes are triggers too: only triggers report
    /// touches.
    /// </summary>
    public bool mIsTrigger => mCollider.Trigger && mTargetCarBase == null;

    public int Layer => mCollider.Object.Layer;
}
