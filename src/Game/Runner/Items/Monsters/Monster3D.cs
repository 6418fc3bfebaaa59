namespace FiveLanes.Game;

public enum EMONSTER3D_LOGIC { None, Noob, TriggerMove, Move }

/// <summary>A monster that strikes at a runner within its reach. Its values stand in its row of the monster table.</summary>
public sealed class Monster3D : XCObstacleBase
{
    public EMONSTER3D_LOGIC mLogicType;

    protected override ObstacleLogic? CreateLogic() => mLogicType switch
    {
        EMONSTER3D_LOGIC.Noob => new ML_3DNoob(this),
        EMONSTER3D_LOGIC.Move => new ML_3DMove(this),
        EMONSTER3D_LOGIC.TriggerMove => new ML_3DTriggerMove(this),
        _ => null,
    };
}

/// <summary>What these monsters have in common: they strike to their left, fall down when they are hurt, and get up again.</summary>
public abstract class ML_3DMonsterLogic(XCObstacleBase obstacle) : ObstacleLogic(obstacle)
{
    protected enum EMonsterState { Stand, Run, Attack, HitDown, Dead }

    // Seconds.
    const float AttackTime = 0.5f, HitDownTime = 1;

    protected EMonsterState mCurrentState { get; private set; }

    /// <summary>Whether it can strike: not after a blow given or taken, until it stands again.</summary>
    protected bool mIsArmed { get; private set; }

    protected override float RecycleTime => 0.8f;

    protected override void OnLogicInit() => PlayStand();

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

    void PlayStand()
    {
        mIsArmed = true;
        Play(EMonsterState.Stand, "stand");
    }

    protected void PlayRun() => Play(EMonsterState.Run, "startrun", "run");

    protected void StrikeIfReached()
    {
        if (!mIsArmed || Rays.First(Thing.Position, -Vector3.UnitX, mData.hurtDist, 1 << LayerDefine.LAYER_CHARACTER_INDEX, Thing) == null) return;
        mIsArmed = false;
        Play(EMonsterState.Attack, "atk", "atkback");
    }

    protected override void OnInjury()
    {
        mIsArmed = false;
        Play(EMonsterState.HitDown, "hitdown");
    }

    protected override void OnDead()
    {
        base.OnDead();
        CountKill();
        Play(EMonsterState.Dead, "dead");
    }
}

/// <summary>Stands and strikes.</summary>
public sealed class ML_3DNoob(XCObstacleBase obstacle) : ML_3DMonsterLogic(obstacle)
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
    public ML_3DMove(XCObstacleBase obstacle) : base(obstacle) => pCurrentHP = 2;

    protected virtual bool WantsToRun => true;

    protected override void OnLogicUpdate(float deltaTime)
    {
        base.OnLogicUpdate(deltaTime);
        if (mCurrentState != EMonsterState.Stand) StrikeIfReached();
        else if (WantsToRun) PlayRun();
    }
}

/// <summary>Runs when it sees the runner.</summary>
public sealed class ML_3DTriggerMove(XCObstacleBase obstacle) : ML_3DMove(obstacle)
{
    protected override bool WantsToRun => Sees(mData.attackPlayerDist);
}
