namespace FiveLanes.Game;

/// <summary>A simple monster stands until it sees the runner.</summary>
public sealed class ML_TriggerMove : ML_Move
{
    const float mDistance = 15;

    bool mIsStand;

    protected override bool IsWalking => !mIsStand;

    protected override void OnRecycleObject()
    {
        base.OnRecycleObject();
        mIsStand = true;
    }

    protected override void OnLogicUpdate(float deltaTime)
    {
        base.OnLogicUpdate(deltaTime);
        if (!mIsStand || !Sees(mDistance)) return;
        mIsStand = false;
        Wear(mMaterial.WalkPath);
    }
}
