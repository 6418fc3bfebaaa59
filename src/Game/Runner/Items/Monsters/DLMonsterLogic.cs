namespace FiveLanes.Game;

/// <summary>What a monster does when somebody comes near: it taunts, or runs ahead along the road.</summary>
public abstract class DLMonsterLogic : ThingLogic<MonsterBase>
{
    protected DLMonsterLogic(MonsterBase monster) => Owner = monster;

    public enum EMonsterState { Stand, Run, Taunt }

    /// <summary>Clips of a monster.</summary>
    protected static class AnimationCfg
    {
        public const string Taunt = "Taunt", Taunt1 = "Taunt1", Fear = "Fear", Run = "Run", Attack = "Attack";
    }

    protected EMonsterState mCurrentState { get; private set; }

    protected override void OnLogicInit() => Clips?.Enabled = true;

    protected override void OnLogicUpdate(float deltaTime)
    {
        base.OnLogicUpdate(deltaTime);
        if (!Sees(MathF.Sqrt(Owner.mPlayActionDistance))) return;
        if (Owner.mBehaviour == EMonsterBehaviour.Stand) PlayTaunt();
        else PlayRun();
    }

    /// <summary>First it is frightened.</summary>
    void PlayRun()
    {
        if (mCurrentState == EMonsterState.Run) return;
        StartRun(AnimationCfg.Fear);
        Owner.ShowWarnningEffect();
    }

    protected void StartRun(string first)
    {
        mCurrentState = EMonsterState.Run;
        Do(first, AnimationCfg.Run);
    }

    void PlayTaunt()
    {
        if (mCurrentState == EMonsterState.Taunt) return;
        mCurrentState = EMonsterState.Taunt;
        Do(RandomHelper.GetRandom(2) == 0 ? AnimationCfg.Taunt1 : AnimationCfg.Taunt);
        Owner.ShowWarnningEffect();
    }

    public void OnDead() => Clips?.Enabled = false;
}

public sealed class DLML_Stand(MonsterBase monster) : DLMonsterLogic(monster);

/// <summary>Flees, always on the ground.</summary>
public class DLML_RunAway(MonsterBase monster) : DLMonsterLogic(monster)
{
    const float ProbeHeight = 5, HeightOnRoad = 0.45f, FallSpeed = 10;

    /// <summary>Below this height it has fallen off the road.</summary>
    const float Lowest = -3;

    protected override void OnLogicUpdate(float deltaTime)
    {
        base.OnLogicUpdate(deltaTime);
        if (Clips?.Playing != AnimationCfg.Run) return;
        var place = Thing.Position;
        if (Owner.pIsActive)
        {
            place.Y = Owner.GroundBelow(place + ProbeHeight * Vector3.UnitY)?.Y + HeightOnRoad ?? place.Y - FallSpeed * deltaTime;
            place.Z += Owner.mRunSpeed * deltaTime;
            Thing.Position = place;
        }
        if (place.Y < Lowest) Owner.Recycle(true);
    }
}

/// <summary>Turns round for one attack on its flight.</summary>
public sealed class DLML_DropObstacle(MonsterBase monster) : DLML_RunAway(monster)
{
    bool mHasAttacked;

    protected override void OnLogicUpdate(float deltaTime)
    {
        base.OnLogicUpdate(deltaTime);
        if (mHasAttacked || mCurrentState != EMonsterState.Run || mTimePass < Owner.mDropItemInterval) return;
        mHasAttacked = true;
        StartRun(AnimationCfg.Attack);
    }
}
