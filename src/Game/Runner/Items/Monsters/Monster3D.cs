namespace FiveLanes.Game;

public enum EMONSTER3D_LOGIC { None, Noob, TriggerMove, Move }

/// <summary>A monster that strikes at a runner within its reach. Its values stand in its row of the monster table.</summary>
public sealed class Monster3D : XCObstacleBase
{
    public EMONSTER3D_LOGIC mLogicType;

    protected override ObstacleLogic? CreateLogic() => mLogicType switch
    {
        EMONSTER3D_LOGIC.Noob => new ML_3DNoob(),
        EMONSTER3D_LOGIC.Move => new ML_3DMove(),
        EMONSTER3D_LOGIC.TriggerMove => new ML_3DTriggerMove(),
        _ => null,
    };
}

/// <summary>What these monsters have in common: they strike to their left, fall down when they are hurt, and get up again.</summary>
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

/// <summary>Stands and strikes.</summary>
public sealed class ML_3DNoob : ML_3DMonsterLogic
{
    protected override void OnLogicUpdate(float deltaTime)
    {
        base.OnLogicUpdate(deltaTime);
        StrikeIfReached();
    }
}

/// <summary>Runs and strikes; it takes two blows.</summary>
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
