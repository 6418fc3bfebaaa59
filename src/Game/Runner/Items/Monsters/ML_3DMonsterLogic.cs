namespace FiveLanes.Game;

/// <summary>What monsters that strike have in common: they do so to their left, fall down when they are hurt, and get up again.</summary>
public abstract class ML_3DMonsterLogic : ObstacleLogic
{
    protected enum EMonsterState { Stand, Run, Attack, HitDown, Dead }

    // Seconds.
    const float AttackTime = 0.5f, HitDownTime = 1;

    protected EMonsterState mCurrentState { get; private set; }

    protected override float RecycleTime => 0.8f;

    protected override void OnRecycleObject() => PlayStand();

    protected override void OnLogicUpdate(float deltaTime)
    {
        base.OnLogicUpdate(deltaTime);
        if (mCurrentState == EMonsterState.Run && IsActive) Thing.Position -= mData.moveSpeed * deltaTime * Thing.Right;
        else if (mTimePass >= mCurrentState switch { EMonsterState.Attack => AttackTime, EMonsterState.HitDown => HitDownTime, _ => float.MaxValue }) PlayStand();
    }

    void Play(EMonsterState state, string clip, string? next = null)
    {
        mCurrentState = state;
        Do(clip, next);
    }

    /// <summary>From now on it can strike, until it has given or taken a blow.</summary>
    protected void PlayStand()
    {
        mStabState = EStabState.Attack;
        Play(EMonsterState.Stand, "stand");
    }

    protected void PlayRun() => Play(EMonsterState.Run, "startrun", "run");

    protected void PlayAttack()
    {
        mStabState = EStabState.End;
        Play(EMonsterState.Attack, "atk", "atkback");
    }

    protected void PlayHitDown()
    {
        mStabState = EStabState.None;
        Play(EMonsterState.HitDown, "hitdown");
    }

    protected void PlayDead()
    {
        mStabState = EStabState.End;
        Play(EMonsterState.Dead, "dead");
    }

    protected void StrikeIfReached()
    {
        if (mStabState != EStabState.Attack || Rays.First(Thing.Position, -Vector3.UnitX, mData.hurtDist, 1 << LayerDefine.LAYER_CHARACTER_INDEX, Thing) == null) return;
        PlayAttack();
    }

    protected override void OnInjury() => PlayHitDown();

    protected override void OnDead()
    {
        base.OnDead();
        CountKill();
        PlayDead();
    }
}
