namespace FiveLanes.Game;

/// <summary>A monster whose routines are in the tables of monsters.</summary>
public sealed class AniMonsterIntelligent : AniMonsterBase
{
    /// <summary>All share one row.</summary>
    const int Row = 1001;

    static readonly string[] Clips = ["Attack_1", "Attack_2", "Attack_3", "Behit", "Die", "Taunt", "Stand"];

    int listIdleID, listAttackID;
    float mCurHp, mBeHitTime;

    /// <summary>It comes no nearer to the player than this.</summary>
    float mCloseToAttackDic;

    /// <summary>Units a second, towards the player, away from him and wherever a step says.</summary>
    float mCloseToAttackSpeed, mKeepAwayAttackSpeed, mSpeed;

    public override void Init()
    {
        base.Init();
        listIdleID = listAttackID = 0;
        if (AnimationDic.Count > 0 || ColliderAnimator is not { } animator) return;
        foreach (var clip in Clips) AnimationDic[clip] = new(animator, clip);
    }

    public override void ResetBaseData(int baseData)
    {
        if (!MonsterParData.dataMap.TryGetValue(Row, out var row))
        {
            Log.Error($"no row {Row} of {nameof(MonsterParData)} for {Object.Name}");
            return;
        }
        (mCurHp, mBeHitTime, mSpeed) = (row.CurHp, row.BeHitTime, row.Speed);
        (mCloseToAttackDic, mCloseToAttackSpeed, mKeepAwayAttackSpeed) = (row.CloseToAttackDic, row.CloseToAttackSpeed, row.KeepAwayAttackSpeed);
        Read(MonIntellIdleList, row.Idle_Opt);
        Read(MonIntellAttackList, row.Attack_Opt);
        ChangeToIdle();
        if (MonIntellIdleList.Count > 0) Animation_ScriptEXE(MonIntellIdleList[0]);
    }

    static void Read(List<MonIntellAction> routine, string rows)
    {
        routine.Clear();
        foreach (var id in rows.Split('|'))
            if (int.TryParse(id, out var number) && MonsterOptData.dataMap.TryGetValue(number, out var steps))
                routine.AddRange(steps.ActionStruct.Split('|').Select(step => new MonIntellAction(step)));
    }

    /// <summary>Called each frame for a monster that goes through its routines. Those in a race only show their first pose.</summary>
    public void MonStateUpdate(float deltaTime, Vector3 pos)
    {
        var isOver = curTime > maxTime;
        curTime += deltaTime;
        switch (mMonState)
        {
            case MonState.Idle when isOver: Next(MonIntellIdleList, ref listIdleID); break;
            case MonState.Attacked when isOver: Next(MonIntellAttackList, ref listAttackID); break;
            case MonState.None or MonState.Die or MonState.Idle or MonState.Attacked: break;
            case MonState.RotationIdle:
                RotationWithAngle(mVector);
                ChangeToIdle();
                break;
            case MonState.CloseTo when Vector3.Distance(Object.Position, pos) < mCloseToAttackDic:
            case var _ when isOver:
                ChangeToIdle();
                break;
            case MonState.MoveIdle: MoveActionWithDirVectorNoTarget(mSpeed, mVector); break;
            case MonState.MoveAttack: MoveActionWithDirVector(pos, mSpeed, mVector); break;
            case MonState.CloseTo: MoveActionToTarget(pos, mCloseToAttackSpeed, Vector3.UnitZ); break;
            case MonState.KeepAway: MoveActionToTarget(pos, mKeepAwayAttackSpeed, -Vector3.UnitZ); break;
        }
    }

    void Next(List<MonIntellAction> routine, ref int at)
    {
        if (routine.Count == 0) return;
        at = (at + 1) % routine.Count;
        Animation_ScriptEXE(routine[at]);
    }

    public override void Damage(float damage, DamageType type)
    {
        mCurHp -= damage;
        if (mCurHp <= 0)
        {
            if (mMonState != MonState.Die) React(MonState.Die, "Die", 0);
        }
        else if (type == DamageType.Normal) React(MonState.BeAttacked, "Behit", mBeHitTime);
    }

    void React(MonState state, string clip, float atLeast)
    {
        mMonState = state;
        Animation_EXE(clip, atLeast);
    }

    /// <summary>In a test run X hits it.</summary>
    public void ControlUpdate()
    {
        if (World.Current.Keys.IsPressed(Key.X)) Damage(1, DamageType.Normal);
    }
}
