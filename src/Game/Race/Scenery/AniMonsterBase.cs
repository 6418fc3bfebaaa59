namespace FiveLanes.Game;

/// <summary>A monster beside the road. It goes through routines of steps, each with a clip; some move it too.</summary>
public abstract class AniMonsterBase : AniBase
{
    protected readonly Dictionary<string, SimpleAnimatorBase> AnimationDic = [];
    protected readonly List<ScriptAction> MonIntellIdleList = [], MonIntellAttackList = [];

    protected MonState mMonState;
    protected float mCurHp, mBeHitTime;

    /// <summary>It comes no nearer to the player than this.</summary>
    protected float mCloseToAttackDic;

    /// <summary>Units a second, towards the player, away from him and wherever a step says.</summary>
    protected float mCloseToAttackSpeed, mKeepAwayAttackSpeed, mSpeed;

    SimpleAnimatorBase? CurAnimation;
    int listIdleID, listAttackID;

    /// <summary>Seconds of the present step, and its length.</summary>
    float curTime, maxTime;

    /// <summary>Direction of the present step, or the angles that it turns to.</summary>
    Vector3 mVector;

    protected Animator? ColliderAnimator => Object.Children[0].Children.FirstOrDefault()?.Get<Animator>();

    public override void Init()
    {
        base.Init();
        CurAnimation = null;
        listIdleID = listAttackID = 0;
        SetState(MonState.None);
    }

    protected void SetState(MonState state) => (mMonState, curTime, maxTime) = (state, 0, 0);

    /// <summary>Starts a step of a routine.</summary>
    protected void Animation_ScriptEXE(ScriptAction step)
    {
        curTime = 0;
        var (clip, state) = (MonEditor)step.Type switch
        {
            MonEditor.Attack1 => ("Attack_1", mMonState),
            MonEditor.Attack2 => ("Attack_2", mMonState),
            MonEditor.Attack3 => ("Attack_3", mMonState),
            MonEditor.BeHit => ("Behit", mMonState),
            MonEditor.Die => ("Die", mMonState),
            MonEditor.Taunt => ("Taunt", mMonState),
            MonEditor.Stand => ("Stand", mMonState),
            MonEditor.CloseTo => ("Stand", MonState.CloseTo),
            MonEditor.KeepAway => ("Stand", MonState.KeepAway),
            MonEditor.MoveAttack => ("Stand", MonState.MoveAttack),
            MonEditor.MoveIdle => ("Stand", MonState.MoveIdle),
            MonEditor.RotationIdle => ("Stand", MonState.RotationIdle),
            _ => ("", mMonState),
        };
        if (clip == "") return;
        (mMonState, mVector) = (state, step.V3);
        maxTime = Play(clip, step.Time);
    }

    /// <returns>Seconds of the clip, or atLeast if that is more; 0 for a clip that it doesn't have.</returns>
    float Play(string clip, float atLeast)
    {
        if (!AnimationDic.TryGetValue(clip, out var next)) return 0;
        CurAnimation?.Exit();
        CurAnimation = next;
        next.Enter();
        return Math.Max(next.GetLength(), atLeast);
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
                Object.Euler = mVector;
                SetState(MonState.Idle);
                break;
            case MonState.CloseTo when Vector3.Distance(Object.Position, pos) < mCloseToAttackDic:
            case var _ when isOver:
                SetState(MonState.Idle);
                break;
            case MonState.MoveIdle: Object.Position += mVector * mSpeed * deltaTime; break;
            case MonState.MoveAttack:
                Object.LookAt(pos);
                Object.Position += mVector * mSpeed * deltaTime;
                break;
            case MonState.CloseTo: Approach(mCloseToAttackSpeed); break;
            case MonState.KeepAway: Approach(-mKeepAwayAttackSpeed); break;
        }

        void Approach(float speed)
        {
            Object.LookAt(pos);
            Object.Position += Object.Forward * speed * deltaTime;
        }
    }

    void Next(List<ScriptAction> routine, ref int at)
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
        SetState(state);
        maxTime = Play(clip, atLeast);
    }
}

/// <summary>A monster whose routines are in the tables of monsters.</summary>
public sealed class AniMonsterIntelligent : AniMonsterBase
{
    /// <summary>All share one row.</summary>
    const int Row = 1001;

    static readonly string[] Clips = ["Attack_1", "Attack_2", "Attack_3", "Behit", "Die", "Taunt", "Stand"];

    public override void Init()
    {
        base.Init();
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
        SetState(MonState.Idle);
        if (MonIntellIdleList.Count > 0) Animation_ScriptEXE(MonIntellIdleList[0]);
    }

    static void Read(List<ScriptAction> routine, string rows)
    {
        routine.Clear();
        foreach (var id in rows.Split('|'))
            if (int.TryParse(id, out var number) && MonsterOptData.dataMap.TryGetValue(number, out var steps))
                routine.AddRange(steps.ActionStruct.Split('|').Select(ScriptAction.Parse));
    }

    /// <summary>In a test run X hits it.</summary>
    public void ControlUpdate()
    {
        if (World.Current.Keys.IsPressed(Key.X)) Damage(1, DamageType.Normal);
    }
}
