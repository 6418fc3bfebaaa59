namespace FiveLanes.Game;

/// <summary>What a monster does when somebody comes near: it taunts, or runs ahead along the road.</summary>
public abstract class DLMonsterLogic : LogicBase
{
    public enum EMonsterState { Stand, Run, Taunt }

    /// <summary>Clips of a monster.</summary>
    protected static class AnimationCfg
    {
        public const string Taunt = "Taunt", Taunt1 = "Taunt1", Fear = "Fear", Run = "Run", Attack = "Attack";
    }

    protected MonsterBase mAttachObstacle { get; private set; } = null!;
    protected ClipPlayer? mAnimation { get; private set; }
    protected EMonsterState mCurrentState;

    public void AttachMonster(MonsterBase mb) => mAttachObstacle = mb;

    protected override void OnLogicInit()
    {
        mAnimation = mAttachObstacle.Object.GetBelow<ClipPlayer>(inactive: true);
        mAnimation?.Enabled = true;
    }

    protected override void OnLogicUpdate(float deltaTime)
    {
        if (Traveller.Current?.Body is { } traveller && mAttachObstacle.Alive())
            UpdateAction(deltaTime, Vector3.DistanceSquared(traveller.Position, mAttachObstacle.Object.Position));
    }

    /// <param name="dis">To the runner, squared.</param>
    protected virtual void UpdateAction(float deltaTime, float dis)
    {
        if (dis >= mAttachObstacle.mPlayActionDistance) return;
        if (mAttachObstacle.mBehaviour == EMonsterBehaviour.Stand) PlayTaunt();
        else PlayRun();
    }

    /// <summary>First it is frightened.</summary>
    void PlayRun()
    {
        if (mCurrentState == EMonsterState.Run) return;
        StartRun(AnimationCfg.Fear);
        mAttachObstacle.ShowWarnningEffect();
    }

    protected void PlayAttackRun() => StartRun(AnimationCfg.Attack);

    void StartRun(string first)
    {
        mCurrentState = EMonsterState.Run;
        mAnimation?.Play(first);
        mAnimation?.Queue(AnimationCfg.Run);
    }

    void PlayTaunt()
    {
        if (mCurrentState == EMonsterState.Taunt) return;
        mCurrentState = EMonsterState.Taunt;
        mAnimation?.Play(RandomHelper.GetRandom(2) == 0 ? AnimationCfg.Taunt1 : AnimationCfg.Taunt);
        mAttachObstacle.ShowWarnningEffect();
    }

    public bool UpdateDistance(float dis, float calDis) => dis < calDis;

    public void OnDead() => mAnimation?.Enabled = false;
}

public sealed class DLML_Stand : DLMonsterLogic;

/// <summary>Flees, always on the ground.</summary>
public abstract class DLML_Move : DLMonsterLogic
{
    const float ProbeHeight = 5, HeightOnRoad = 0.45f, FallSpeed = 10;

    /// <summary>Lower, it is gone.</summary>
    const float Lowest = -3;

    protected override void UpdateAction(float deltaTime, float dis)
    {
        base.UpdateAction(deltaTime, dis);
        if (mAnimation?.Playing != AnimationCfg.Run) return;
        var place = mAttachObstacle.Object.Position;
        if (mAttachObstacle.pIsActive)
        {
            place.Y = mAttachObstacle.GroundBelow(place + ProbeHeight * Vector3.UnitY)?.Y + HeightOnRoad ?? place.Y - FallSpeed * deltaTime;
            place.Z += mAttachObstacle.mRunSpeed * deltaTime;
            mAttachObstacle.Object.Position = place;
        }
        if (place.Y < Lowest) mAttachObstacle.Recycle(true);
    }
}

public sealed class DLML_RunAway : DLML_Move;

/// <summary>Turns round for one attack on its flight.</summary>
public sealed class DLML_DropObstacle : DLML_Move
{
    Timer? mTimer;

    protected override void OnLogicInit()
    {
        base.OnLogicInit();
        mTimer = Timer.CreateTimer(mAttachObstacle.mDropItemInterval, _ => Attack(), null);
    }

    protected override void UpdateAction(float deltaTime, float dis)
    {
        base.UpdateAction(deltaTime, dis);
        if (mCurrentState == EMonsterState.Run) mTimer?.Update(deltaTime);
    }

    void Attack()
    {
        mTimer = null;
        PlayAttackRun();
    }
}
