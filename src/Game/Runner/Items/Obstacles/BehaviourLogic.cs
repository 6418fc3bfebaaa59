namespace FiveLanes.Game;

[Flags]
public enum EAnimalBehaviour { Stand = 1, Run = 2, Die = 4, Jump = 8, ChangeLine = 16, Escape = 32 }

public interface IBehaviour
{
    void OnLogicFinish(EAnimalBehaviour behaviour);
}

/// <summary>One thing that an animal on the road does; it does one at a time.</summary>
public abstract class BehaviourLogic(EAnimalBehaviour behaviour) : LogicBase
{
    /// <summary>Clips of an animal.</summary>
    protected static class CFG
    {
        public const string IDLE = "Idle", READY_RUN = "ReadyRun", RUN = "Run", CHANGE_LINE = "ChangeLine", ESCAPE = "Escape";
    }

    const float GroundDistance = 5;

    IBehaviour? mListener;

    /// <summary>Seconds since it was last switched on.</summary>
    protected float mTimePass;

    protected RunningAnimal mAttachObject { get; private set; } = null!;
    protected ClipPlayer? mAnimation { get; private set; }

    public EAnimalBehaviour pBehaviour => behaviour;

    public void AttachObject(RunningAnimal obj, ClipPlayer? anim, IBehaviour? listener) =>
        (mAttachObject, mAnimation, mListener) = (obj, anim, listener);

    protected override void OnActive() => mTimePass = 0;

    protected void PlayAnimation(string animName) => mAnimation?.Play(animName);

    protected virtual void Run(float deltaTime) => mAttachObject.Object.Position += mAttachObject.MOVE_SPEED * deltaTime * Vector3.UnitZ;

    protected void PickGround()
    {
        var animal = mAttachObject.Object;
        if (Rays.First(animal.Position, -Vector3.UnitY, GroundDistance, 1 << LayerDefine.LAYER_GROUND_INDEX, animal) is { } ground)
            animal.Position = animal.Position with { Y = ground.Point.Y };
    }

    protected void UpdateToFinish(float deltaTime, float maxTime)
    {
        mTimePass += deltaTime;
        if (mTimePass >= maxTime) mListener?.OnLogicFinish(pBehaviour);
    }
}

public sealed class BL_StandLogic() : BehaviourLogic(EAnimalBehaviour.Stand)
{
    protected override void OnActive()
    {
        base.OnActive();
        PlayAnimation(CFG.IDLE);
    }

    protected override void OnLogicUpdate(float deltaTime) => PickGround();
}

public sealed class BL_RunLogic() : BehaviourLogic(EAnimalBehaviour.Run)
{
    bool mFirstActive;

    protected override void OnActive()
    {
        base.OnActive();
        if (mAnimation == null) return;
        if (mFirstActive)
        {
            PlayAnimation(CFG.RUN);
            return;
        }
        mFirstActive = true;
        AudioManager.Instance.PlayAudio("RabbitStart", null, false, true, AudioType.Sound);
        PlayAnimation(CFG.READY_RUN);
        mAnimation.Queue(CFG.RUN);
    }

    protected override void OnLogicUpdate(float deltaTime)
    {
        if (mAnimation?.Playing == CFG.RUN) Run(deltaTime);
        PickGround();
    }
}

public sealed class BL_ChangeLineLogic() : BehaviourLogic(EAnimalBehaviour.ChangeLine)
{
    int mTargetIndex;

    /// <summary>To the middle lane from the lanes beside it, from there to either; farther out it stays in its lane.</summary>
    protected override void OnActive()
    {
        base.OnActive();
        PlayAnimation(CFG.CHANGE_LINE);
        var lane = (int)MathF.Round(mAttachObject.Object.Position.X / RoadDefine.ROAD_SIDE_WIDTH);
        mTargetIndex = lane switch { 0 => RandomHelper.GetRandom(1000) <= 500 ? -1 : 1, -1 or 1 => 0, _ => lane };
    }

    protected override void OnLogicUpdate(float deltaTime)
    {
        Run(deltaTime);
        PickGround();
    }

    protected override void Run(float deltaTime)
    {
        base.Run(deltaTime);
        var (animal, time) = (mAttachObject.Object, mAttachObject.ANIMAL_CHANGE_LINE_MAX_TIME);
        var x = float.Lerp(animal.Position.X, mTargetIndex * RoadDefine.ROAD_SIDE_WIDTH, Math.Min(mTimePass / time, 1));
        animal.Position = animal.Position with { X = x };
        UpdateToFinish(deltaTime, time);
    }
}

public sealed class BL_JumpLogic() : BehaviourLogic(EAnimalBehaviour.Jump)
{
    protected override void OnLogicUpdate(float deltaTime)
    {
        Run(deltaTime);
        PickGround();
        UpdateToFinish(deltaTime, mAttachObject.ANIMAL_JUMP_MAX_TIME);
    }
}

public sealed class BL_DieLogic() : BehaviourLogic(EAnimalBehaviour.Die)
{
    protected override void OnLogicUpdate(float deltaTime) => UpdateToFinish(deltaTime, mAttachObject.ANIMAL_DIE_MAX_TIME);
}

public sealed class BL_EscapeLogic() : BehaviourLogic(EAnimalBehaviour.Escape)
{
    protected override void OnActive()
    {
        base.OnActive();
        EffectManager.Instance.PlayEffect(mAttachObject.Object.Position, "10028", false, false);
        PlayAnimation(CFG.ESCAPE);
    }

    protected override void OnLogicUpdate(float deltaTime) => UpdateToFinish(deltaTime, mAttachObject.ANIMAL_ESCAPE_MAX_TIME);
}
