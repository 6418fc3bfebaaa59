namespace FiveLanes.Game;

/// <summary>A boss dies: time slows down, then it goes in a cloud, and its fight is over.</summary>
public sealed class BL_Dead(MonsterBoss boss, int id)
    : BossLogic<BL_DeadData>(boss, EBossLogicType.Dead, id, Tables.pBossLogicDeadCfgReader.GetData(id))
{
    protected override bool Glides => false;

    protected override void OnActive()
    {
        base.OnActive();
        Play(AnimationCfg.Dead);
        TimeManager.Instance.PlayTimeSlow(mData.resetTime);
    }

    protected override void OnUpdatePosition(float deltaTime)
    {
        if (mTimePass < mData.duration + mData.recycleTime) return;
        EffectManager.Instance.PlayEffect(Owner.Object.Position, MonsterBoss.HitEffect, false, false);
        Owner.Recycle(true);
        PropLogicManager.Instance.PropLogicChange((int)EnumDataDef.MSPropName.FinishBoss);
    }
}
