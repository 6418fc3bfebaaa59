namespace FiveLanes.Game;

/// <summary>A phase of a boss, made from its row. It begins again each time it is switched on.</summary>
public abstract class BossLogic : ThingLogic<MonsterBoss>
{
    protected BossLogic(MonsterBoss boss, EBossLogicType type, int id) => (Owner, pLogicType, pLogicId) = (boss, type, id);

    public EBossLogicType pLogicType { get; }
    public int pLogicId { get; }

    /// <summary>Removes what it has thrown.</summary>
    public virtual void TakeBack() { }
}

public abstract class BossLogic<T> : BossLogic where T : BossLogicDataBase, new()
{
    const int RANDOM_RANGE = 1000000;

    /// <summary>Clips of a boss.</summary>
    protected static class AnimationCfg
    {
        public const string Attack = "atk", Dead = "dead", Run = "run", Stand = "stand", Taunt = "sneer";
    }

    protected BossLogic(MonsterBoss boss, EBossLogicType type, int id, T? data) : base(boss, type, id)
    {
        if (data == null) Logger.Error($"No boss phase {type} {id}");
        mData = data ?? new();
    }

    protected static CfgCollectorManager Tables => CfgCollectorManager.Instance;

    protected T mData { get; }

    protected override void OnActive()
    {
        base.OnActive();
        Play(AnimationCfg.Run);
    }

    protected void Play(string clip)
    {
        if (Clips?.Playing != clip) Clips?.Play(clip);
    }

    /// <summary>Most phases begin with a glide to their place.</summary>
    protected virtual bool Glides => true;

    protected override void OnLogicUpdate(float deltaTime)
    {
        var glides = Glides && mTimePass + deltaTime < mData.resetTime;
        if (!glides && !IsReady(deltaTime)) return;
        base.OnLogicUpdate(deltaTime);
        if (glides) Owner.pMovePos = Vector3.Lerp(Owner.pMovePos, mData.startPos, mTimePass / mData.resetTime);
        else OnUpdatePosition(deltaTime);
    }

    /// <summary>Whether its time has begun to run.</summary>
    protected virtual bool IsReady(float deltaTime) => true;

    protected abstract void OnUpdatePosition(float deltaTime);

    /// <summary>Draws the next phase. Without a match this one goes on, and draws again later.</summary>
    protected void RandForNextAction()
    {
        var roll = RandomHelper.GetRandom(RANDOM_RANGE);
        if (Array.Find(mData.logicList, next => roll >= next.probabilityStart && roll <= next.probabilityEnd) is { } next)
            Owner.ActivityLogic((EBossLogicType)next.logicType, next.logicId);
    }
}
