namespace FiveLanes.Game;

/// <summary>Something on a road piece that reacts once when the player comes near.</summary>
public abstract class RoadTriggerPointBase : Component
{
    public float mDetectRange = 4;

    (Vector3 Position, Quaternion Rotation, Vector3 Scale) mOriginal = (Vector3.Zero, Quaternion.Identity, Vector3.One);

    protected bool mIsActive { get; private set; }

    public void InitTrigger() => OnInit();
    public void ResetTrigger() => OnReset();

    /// <param name="deltaDis">From here to the player.</param>
    public void UpdateTrigger(Vector3 deltaDis)
    {
        if (mIsActive && OnUpdateTrigger(deltaDis)) mIsActive = false;
    }

    protected virtual void OnInit()
    {
        mIsActive = true;
        mOriginal = (Object.LocalPosition, Object.LocalRotation, Object.LocalScale);
    }

    /// <summary>Back to where it was, ready to react again.</summary>
    protected virtual void OnReset()
    {
        StopRoutines();
        mIsActive = true;
        (Object.LocalPosition, Object.LocalRotation, Object.LocalScale) = mOriginal;
    }

    /// <summary>Whether it has reacted.</summary>
    protected virtual bool OnUpdateTrigger(Vector3 deltaDis) => false;
}
