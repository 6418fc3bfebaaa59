namespace FiveLanes.Game;

/// <summary>A boss comes along a path of places with their times.</summary>
public sealed class BL_Enter(MonsterBoss boss, int id)
    : BossLogic<BL_EnterData>(boss, EBossLogicType.Enter, id, Tables.pBossLogicEnterCfgReader.GetData(id))
{
    protected override bool Glides => false;

    protected override void OnUpdatePosition(float deltaTime)
    {
        var keys = mData.enterActionList;
        var next = Array.FindIndex(keys, key => key.timeKey > mTimePass);
        if (next > 0)
        {
            var (a, b) = (keys[next - 1], keys[next]);
            Owner.pMovePos = Vector3.Lerp(a.localPos, b.localPos, (mTimePass - a.timeKey) / (b.timeKey - a.timeKey));
        }
        else if (next < 0 && keys.Length > 0) Owner.pMovePos = keys[^1].localPos;
        if (mTimePass >= mData.duration) RandForNextAction();
    }
}
