namespace FiveLanes.Game;

/// <summary>A monster stands and strikes.</summary>
public sealed class ML_3DNoob : ML_3DMonsterLogic
{
    protected override void OnLogicUpdate(float deltaTime)
    {
        base.OnLogicUpdate(deltaTime);
        StrikeIfReached();
    }
}

/// <summary>Runs and strikes. It has two hit points; a blow of the runner takes five.</summary>
public class ML_3DMove : ML_3DMonsterLogic
{
    protected override int MaxHP => 2;

    protected virtual bool WantsToRun => true;

    protected override void OnLogicUpdate(float deltaTime)
    {
        base.OnLogicUpdate(deltaTime);
        if (mCurrentState != EMonsterState.Stand) StrikeIfReached();
        else if (WantsToRun) PlayRun();
    }
}

/// <summary>Runs when it sees the runner.</summary>
public sealed class ML_3DTriggerMove : ML_3DMove
{
    protected override bool WantsToRun => Sees(mData.attackPlayerDist);
}
