namespace FiveLanes.Game;

/// <summary>A block that is gone at once when it is hit.</summary>
public class RoadBlock : PhyObstacle
{
    public override void HitAway(Vector3 dir, float force)
    {
        TakeHit();
        Recycle(true);
    }
}

/// <summary>Rises before the player.</summary>
public sealed class DynRoadBlock : RoadBlock
{
    /// <summary>Along the road.</summary>
    public float mDetectDis = 50;
    public ClipPlayer? mAnimation;

    bool mPlayAnim;

    protected override void OnInit()
    {
        base.OnInit();
        mPlayAnim = false;
        mAnimation ??= Object.GetBelow<ClipPlayer>();
        if (mAnimation == null)
        {
            Logger.Error("Missing Animation at" + Object.Name);
            return;
        }
        // Shows the first pose of its clip.
        mAnimation.Play();
        mAnimation.Sample();
        mAnimation.Stop();
    }

    protected override void OnItemUpdate(float deltaTime)
    {
        base.OnItemUpdate(deltaTime);
        if (mPlayAnim || !mIsActive || mAnimation == null || !(Math.Abs(Ahead ?? float.MaxValue) < mDetectDis)) return;
        mPlayAnim = true;
        mAnimation.Play();
        if (mId switch { 20205 => AudioNameDef.Stone, 20206 or 20207 => AudioNameDef.PropUP, _ => null } is { } sound) PlaySound(sound);
    }
}
