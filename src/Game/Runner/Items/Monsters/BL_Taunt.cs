namespace FiveLanes.Game;

/// <summary>A boss comes before the player and stays there. The duration contains the glide.</summary>
public sealed class BL_Taunt(MonsterBoss boss, int id)
    : BossLogic<BL_TauntData>(boss, EBossLogicType.Taunt, id, Tables.pBossLogicTauntCfgReader.GetData(id))
{
    /// <summary>Units a second.</summary>
    const float SideSpeed = 10;

    /// <summary>The last stage in which a boss is still new to the player.</summary>
    const int LastFirstStage = 2;

    protected override void OnActive()
    {
        base.OnActive();
        if (DataCenter.Instance.PassData.curGamePass <= LastFirstStage) DataCenter.Instance.IsBossComeUp = true;
    }

    protected override bool IsReady(float deltaTime)
    {
        var gap = (Traveller.Current?.Body.Position.X ?? 0) - Owner.pMovePos.X;
        if (Math.Abs(gap) <= mData.tauntDistance) return true;
        Owner.pMovePos += MathF.CopySign(SideSpeed * deltaTime, gap) * Vector3.UnitX;
        return false;
    }

    protected override void OnUpdatePosition(float deltaTime)
    {
        Play(AnimationCfg.Taunt);
        if (mTimePass >= mData.duration) RandForNextAction();
    }
}
