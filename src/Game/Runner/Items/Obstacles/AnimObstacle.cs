namespace FiveLanes.Game;

/// <summary>An obstacle that strikes when the player is near.</summary>
public sealed class AnimObstacle : RoadBlock
{
    public ClipPlayer? Anim;

    bool mPlayAnim;

    protected override void OnInit()
    {
        base.OnInit();
        Anim?.Play("Idle");
        mPlayAnim = false;
    }

    protected override void OnItemUpdate(float deltaTime)
    {
        base.OnItemUpdate(deltaTime);
        if (mPlayAnim || !(Ahead <= ZDepthCollisionDis.Z)) return;
        Anim?.Play("Atk");
        mPlayAnim = true;
    }
}
