namespace FiveLanes.Game;

/// <summary>A ball that rolls across the road and back until it is hit.</summary>
public sealed class SideRoller : PhyObstacle
{
    /// <summary>How far it rolls to each side of its place.</summary>
    public float mReach = 5;

    /// <summary>Seconds from one side to the other.</summary>
    public float mCrossTime = 1.6f;

    /// <summary>The ball that turns, and half its height.</summary>
    public SceneObject? mBall;
    public float mRadius = 1.4f;

    /// <summary>From its place, and seconds on the way.</summary>
    float mSide, mTimePass;

    protected override void OnInit()
    {
        base.OnInit();
        mSide = mTimePass = 0;
    }

    protected override void OnItemUpdate(float deltaTime)
    {
        base.OnItemUpdate(deltaTime);
        if (!mIsActive) return;
        mTimePass += deltaTime;
        var side = mReach * MathF.Sin(mTimePass / mCrossTime * MathF.PI);
        Object.Position += (side - mSide) * Vector3.UnitX;
        mSide = side;
        mBall?.LocalRotation = Turn.FromEuler(0, 0, -float.RadiansToDegrees(side / mRadius));
    }
}
