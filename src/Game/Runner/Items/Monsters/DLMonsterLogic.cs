namespace FiveLanes.Game;

/// <summary>What a monster does when somebody comes near: it taunts, or runs ahead along the road.</summary>
public abstract class DLMonsterLogic : ThingLogic<MonsterBase>
{
    public enum EMonsterState { Stand, Run, Taunt }

    /// <summary>Clips of a monster.</summary>
    protected static class AnimationCfg
    {
        public const string Stand = "stand", Taunt = "Taunt", Taunt1 = "Taunt1", Fear = "Fear", Run = "Run", Attack = "Attack";
    }

    protected EMonsterState mCurrentState { get; private set; }

    /// <summary>The monster that it moves; before the logic begins.</summary>
    public void AttachMonster(MonsterBase mb) => Owner = mb;

    protected override void OnLogicInit() => Clips?.Enabled = true;

    protected override void OnLogicUpdate(float deltaTime)
    {
        base.OnLogicUpdate(deltaTime);
        if (Traveller.Current?.Body is not { } player) return;
        var way = player.Position - Thing.Position;
        UpdateAction(deltaTime, way.LengthSquared(), way);
    }

    /// <summary>In each tick, while there is a runner.</summary>
    /// <param name="dis">Squared distance to him.</param>
    /// <param name="disVec">The way to him.</param>
    protected virtual void UpdateAction(float deltaTime, float dis, Vector3 disVec)
    {
        if (dis >= Owner.mPlayActionDistance) return;
        if (Owner.mBehaviour == EMonsterBehaviour.Stand) PlayTaunt();
        else PlayRun();
    }

    /// <summary>Whether somebody at this distance is within reach.</summary>
    public bool UpdateDistance(float dis, float calDis) => dis < calDis;

    /// <summary>Flees after a fright.</summary>
    public void PlayRun()
    {
        if (mCurrentState == EMonsterState.Run) return;
        StartRun(AnimationCfg.Fear);
        Owner.ShowWarnningEffect();
    }

    /// <summary>Strikes once, then runs.</summary>
    public void PlayAttackRun()
    {
        if (mCurrentState != EMonsterState.Run) StartRun(AnimationCfg.Attack);
    }

    /// <param name="first">The clip before it runs.</param>
    protected void StartRun(string first)
    {
        mCurrentState = EMonsterState.Run;
        Do(first, AnimationCfg.Run);
    }

    public void PlayStand()
    {
        if (mCurrentState == EMonsterState.Stand) return;
        mCurrentState = EMonsterState.Stand;
        Do(AnimationCfg.Stand);
    }

    public void PlayTaunt()
    {
        if (mCurrentState == EMonsterState.Taunt) return;
        mCurrentState = EMonsterState.Taunt;
        Do(RandomHelper.GetRandom(2) == 0 ? AnimationCfg.Taunt1 : AnimationCfg.Taunt);
        Owner.ShowWarnningEffect();
    }

    public void OnDead() => Clips?.Enabled = false;
}

public sealed class DLML_Stand : DLMonsterLogic;
