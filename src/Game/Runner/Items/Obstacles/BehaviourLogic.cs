namespace FiveLanes.Game;

[Flags]
public enum EAnimalBehaviour { Stand = 1, Run = 2, Die = 4, Jump = 8, ChangeLine = 16, Escape = 32 }

/// <summary>Is told when an animal has done what it was doing.</summary>
public interface IBehaviour
{
    void OnLogicFinish(EAnimalBehaviour behaviour);
}

/// <summary>One thing that an animal on the road does; it does one at a time.</summary>
public abstract class BehaviourLogic(EAnimalBehaviour behaviour) : ThingLogic<RunningAnimal>
{
    IBehaviour? mListener;

    /// <summary>Clips of an animal.</summary>
    protected static class CFG
    {
        public const string IDLE = "Idle", READY_RUN = "ReadyRun", RUN = "Run", CHANGE_LINE = "ChangeLine", ESCAPE = "Escape";
    }

    public EAnimalBehaviour pBehaviour => behaviour;

    /// <param name="anim">Null: the first player of clips that the animal has.</param>
    public void AttachObject(RunningAnimal obj, ClipPlayer? anim, IBehaviour listener) => (Owner, Clips, mListener) = (obj, anim, listener);

    public void PlayAnimation(string animName) => Do(animName);

    protected virtual void Run(float deltaTime)
    {
        Thing.Position += Owner.MOVE_SPEED * deltaTime * Vector3.UnitZ;
        PickGround(deltaTime);
    }

    /// <summary>Keeps the animal on the ground.</summary>
    protected virtual void PickGround(float deltaTime) =>
        Thing.Position = Thing.Position with { Y = Owner.GroundBelow(Thing.Position)?.Y ?? Thing.Position.Y };

    /// <summary>Lets time pass, and reports the end when it is up.</summary>
    protected void UpdateToFinish(float deltaTime, float maxTime)
    {
        base.OnLogicUpdate(deltaTime);
        if (mTimePass >= maxTime) NotifyFinish(pBehaviour);
    }

    protected void NotifyFinish(EAnimalBehaviour behaviour) => mListener?.OnLogicFinish(behaviour);
}

public sealed class BL_StandLogic() : BehaviourLogic(EAnimalBehaviour.Stand)
{
    protected override void OnActive()
    {
        PlayAnimation(CFG.IDLE);
        Run(0);
    }
}

public sealed class BL_RunLogic() : BehaviourLogic(EAnimalBehaviour.Run)
{
    bool mFirstActive;

    protected override void OnActive()
    {
        if (mFirstActive)
        {
            PlayAnimation(CFG.RUN);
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

public sealed class BL_ChangeLineLogic() : BehaviourLogic(EAnimalBehaviour.ChangeLine)
{
    int mTargetIndex;

    /// <summary>
    /// From the lanes beside the middle it changes to the middle, from there to either side. In the outer lanes it stays.
    /// </summary>
    protected override void OnActive()
    {
        PlayAnimation(CFG.CHANGE_LINE);
        var lane = (int)MathF.Round(Thing.Position.X / RoadDefine.ROAD_SIDE_WIDTH);
        mTargetIndex = lane switch { 0 => RandomHelper.GetRandom(1000) <= 500 ? -1 : 1, -1 or 1 => 0, _ => lane };
    }

    protected override void OnLogicUpdate(float deltaTime)
    {
        Run(deltaTime);
        var time = Owner.ANIMAL_CHANGE_LINE_MAX_TIME;
        var x = float.Lerp(Thing.Position.X, mTargetIndex * RoadDefine.ROAD_SIDE_WIDTH, Math.Min((mTimePass + deltaTime) / time, 1));
        Thing.Position = Thing.Position with { X = x };
        UpdateToFinish(deltaTime, time);
    }
}

public sealed class BL_JumpLogic() : BehaviourLogic(EAnimalBehaviour.Jump)
{
    protected override void OnLogicUpdate(float deltaTime)
    {
        Run(deltaTime);
        UpdateToFinish(deltaTime, Owner.ANIMAL_JUMP_MAX_TIME);
    }
}

public sealed class BL_DieLogic() : BehaviourLogic(EAnimalBehaviour.Die)
{
    protected override void OnLogicUpdate(float deltaTime) => UpdateToFinish(deltaTime, Owner.ANIMAL_DIE_MAX_TIME);
}

public sealed class BL_EscapeLogic() : BehaviourLogic(EAnimalBehaviour.Escape)
{
    protected override void OnActive()
    {
        EffectManager.Instance.PlayEffect(Thing.Position, "10028", false, false);
        PlayAnimation(CFG.ESCAPE);
    }

    protected override void OnLogicUpdate(float deltaTime) => UpdateToFinish(deltaTime, Owner.ANIMAL_ESCAPE_MAX_TIME);
}
