namespace FiveLanes.Game;

[Flags]
public enum EAnimalBehaviour { Stand = 1, Run = 2, Die = 4, Jump = 8, ChangeLine = 16, Escape = 32 }

/// <summary>One thing that an animal on the road does; it does one at a time.</summary>
public abstract class BehaviourLogic : ThingLogic<RunningAnimal>
{
    protected BehaviourLogic(EAnimalBehaviour behaviour, RunningAnimal animal) => (pBehaviour, Owner) = (behaviour, animal);

    /// <summary>Clips of an animal.</summary>
    protected static class CFG
    {
        public const string IDLE = "Idle", READY_RUN = "ReadyRun", RUN = "Run", CHANGE_LINE = "ChangeLine", ESCAPE = "Escape";
    }

    public EAnimalBehaviour pBehaviour { get; }

    protected void Run(float deltaTime)
    {
        var place = Thing.Position + Owner.MOVE_SPEED * deltaTime * Vector3.UnitZ;
        Thing.Position = place with { Y = Owner.GroundBelow(place)?.Y ?? place.Y };
    }

    protected void FinishAfter(float time)
    {
        if (mTimePass >= time) Owner.OnLogicFinish(pBehaviour);
    }
}

public sealed class BL_StandLogic(RunningAnimal animal) : BehaviourLogic(EAnimalBehaviour.Stand, animal)
{
    protected override void OnActive()
    {
        Do(CFG.IDLE);
        Run(0);
    }
}

public sealed class BL_RunLogic(RunningAnimal animal) : BehaviourLogic(EAnimalBehaviour.Run, animal)
{
    bool mFirstActive;

    protected override void OnActive()
    {
        if (mFirstActive)
        {
            Do(CFG.RUN);
            return;
        }
        mFirstActive = true;
        AudioManager.Instance.PlayAudio(AudioNameDef.RabbitStart, null, false, true, AudioType.Sound);
        Do(CFG.READY_RUN, CFG.RUN);
    }

    protected override void OnLogicUpdate(float deltaTime)
    {
        base.OnLogicUpdate(deltaTime);
        if (Clips?.Playing == CFG.RUN) Run(deltaTime);
    }
}

public sealed class BL_ChangeLineLogic(RunningAnimal animal) : BehaviourLogic(EAnimalBehaviour.ChangeLine, animal)
{
    int mTargetIndex;

    /// <summary>
    /// From the lanes beside the middle it changes to the middle, from there to either side. In the outer lanes it stays.
    /// </summary>
    protected override void OnActive()
    {
        Do(CFG.CHANGE_LINE);
        var lane = (int)MathF.Round(Thing.Position.X / RoadDefine.ROAD_SIDE_WIDTH);
        mTargetIndex = lane switch { 0 => RandomHelper.GetRandom(1000) <= 500 ? -1 : 1, -1 or 1 => 0, _ => lane };
    }

    protected override void OnLogicUpdate(float deltaTime)
    {
        base.OnLogicUpdate(deltaTime);
        Run(deltaTime);
        var time = Owner.ANIMAL_CHANGE_LINE_MAX_TIME;
        var x = float.Lerp(Thing.Position.X, mTargetIndex * RoadDefine.ROAD_SIDE_WIDTH, Math.Min(mTimePass / time, 1));
        Thing.Position = Thing.Position with { X = x };
        FinishAfter(time);
    }
}

public sealed class BL_JumpLogic(RunningAnimal animal) : BehaviourLogic(EAnimalBehaviour.Jump, animal)
{
    protected override void OnLogicUpdate(float deltaTime)
    {
        base.OnLogicUpdate(deltaTime);
        Run(deltaTime);
        FinishAfter(Owner.ANIMAL_JUMP_MAX_TIME);
    }
}

public sealed class BL_DieLogic(RunningAnimal animal) : BehaviourLogic(EAnimalBehaviour.Die, animal)
{
    protected override void OnLogicUpdate(float deltaTime)
    {
        base.OnLogicUpdate(deltaTime);
        FinishAfter(Owner.ANIMAL_DIE_MAX_TIME);
    }
}

public sealed class BL_EscapeLogic(RunningAnimal animal) : BehaviourLogic(EAnimalBehaviour.Escape, animal)
{
    protected override void OnActive()
    {
        EffectManager.Instance.PlayEffect(Thing.Position, "10028", false, false);
        Do(CFG.ESCAPE);
    }

    protected override void OnLogicUpdate(float deltaTime)
    {
        base.OnLogicUpdate(deltaTime);
        FinishAfter(Owner.ANIMAL_ESCAPE_MAX_TIME);
    }
}
