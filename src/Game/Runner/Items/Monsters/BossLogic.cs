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

/// <summary>Comes along a path of places with their times.</summary>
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

/// <summary>Its duration begins after twice the time of the glide.</summary>
public sealed class BL_Stand(MonsterBoss boss, int id)
    : BossLogic<BL_StandData>(boss, EBossLogicType.Stand, id, Tables.pBossLogicStandCfgReader.GetData(id))
{
    protected override void OnUpdatePosition(float deltaTime)
    {
        Play(AnimationCfg.Stand);
        if (mTimePass >= mData.duration + 2 * mData.resetTime) RandForNextAction();
    }
}

/// <summary>Comes before the player and stays there. Its duration contains the glide.</summary>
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

/// <summary>Throws bombs onto the road. Its duration contains the glide.</summary>
public sealed class BL_Attack(MonsterBoss boss, int id)
    : BossLogic<BL_AttackData>(boss, EBossLogicType.Attack, id, Tables.pBossLogicAttackCfgReader.GetData(id))
{
    /// <summary>How far ahead of the boss a bomb lands, so that the player can choose his lane.</summary>
    const float ThrowLength = 45;

    readonly ItemList mAttackItemList = new();
    int mCurrentActionId;
    float mNextTime;

    protected override void OnActive()
    {
        base.OnActive();
        mCurrentActionId = 0;
        mNextTime = 0;
    }

    protected override void OnDeactive() => TakeBack();
    public override void TakeBack() => mAttackItemList.Clear();

    protected override void OnLogicUpdate(float deltaTime)
    {
        base.OnLogicUpdate(deltaTime);
        if (pIsActive && Traveller.Current is { } player) mAttackItemList.Update(deltaTime, player);
    }

    protected override void OnUpdatePosition(float deltaTime)
    {
        if (mTimePass >= mData.duration) RandForNextAction();
        else if (mCurrentActionId < mData.atkActionList.Length && mTimePass >= mNextTime)
        {
            var action = mData.atkActionList[mCurrentActionId++];
            mNextTime = mTimePass + action.waitForNext;
            CreateAttackItem(action);
        }
    }

    void CreateAttackItem(AttackActionData data)
    {
        Clips?.Play(AnimationCfg.Attack);
        Clips?.Queue(AnimationCfg.Stand);
        for (var i = 0; i < data.atkIndex.Length; i++)
        {
            if (SpawnManager.Instance.SpawnItem(data.atkId, 1) is not { } thing || thing.Get<KaeshiBomb>() is not { } bomb) continue;
            var place = Owner.Object.Position + ThrowLength * Vector3.UnitZ;
            place.X = data.atkIndex[i] * RoadDefine.ROAD_SIDE_WIDTH;
            thing.Position = bomb.GroundBelow(place) ?? place;
            bomb.CanKaeshi = data.kaeshiSign.ElementAtOrDefault(i) != 0;
            mAttackItemList.AddItem(bomb);
            bomb.Init();
        }
    }
}

/// <summary>Time slows down; then the boss goes, and its fight is over.</summary>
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
        Owner.Recycle(true);
        PropLogicManager.Instance.PropLogicChange((int)EnumDataDef.MSPropName.FinishBoss);
    }
}
