namespace FiveLanes.Game;

/// <summary>A boss stands. The duration begins after twice the time of the glide.</summary>
public sealed class BL_Stand(MonsterBoss boss, int id)
    : BossLogic<BL_StandData>(boss, EBossLogicType.Stand, id, Tables.pBossLogicStandCfgReader.GetData(id))
{
    protected override void OnUpdatePosition(float deltaTime)
    {
        Play(AnimationCfg.Stand);
        if (mTimePass >= mData.duration + 2 * mData.resetTime) RandForNextAction();
    }
}
