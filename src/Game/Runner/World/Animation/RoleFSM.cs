namespace FiveLanes.Game;

/// <summary>A state that shows one of some clips.</summary>
public abstract class ClipState(params string[] clips) : AnimationBase
{
    public override void Enter() => mBaseAnimator?.SetTrigger(clips[clips.Length == 1 ? 0 : RandomHelper.GetRandom(clips.Length)]);
}

// What the runner does.

public sealed class RunFSM() : ClipState(RunFSM.Clip)
{
    public const string Clip = "Drive";
}

public sealed class AttackFSM() : ClipState("03sec", "Jump3");
public sealed class XCBehitFSM() : ClipState("Crash");
public sealed class LoseFSM() : ClipState("Die1");
public sealed class WinFSM() : ClipState("End");
public sealed class DashFSM() : ClipState("SprintStart");
public sealed class FlyFSM() : ClipState("JumpStart");
public sealed class FlyLeftFSM() : ClipState("Turn Left over");
public sealed class FlyRightFSM() : ClipState("Turn Right over");
public sealed class TurnLeftFSM() : ClipState("Turn Left over");
public sealed class TurnRightFSM() : ClipState("Turn Right over");
public sealed class DownFSM() : ClipState("Down1", "Down2", "Down3");
public sealed class ShowFSM() : ClipState("End");
public sealed class HeadBackFSM() : ClipState("TurnAbout");
public sealed class HeadBack2FSM() : ClipState("TurnAbout");

/// <summary>A state in the air, which ends on the ground.</summary>
public abstract class AirState(params string[] clips) : ClipState(clips)
{
    public override void Exit() => mBaseAnimator?.SetTrigger(RunFSM.Clip);
}

public sealed class Jump1FSM() : AirState("Jump1", "Jump2");

/// <summary>Is carried back to the road.</summary>
public sealed class RebornFSM() : AirState("JumpStart");

/// <summary>A part of a high jump, which lasts as long as that part does.</summary>
/// <param name="length">Seconds of the clip at its usual speed: for the role itself, and for what it turns into.</param>
public abstract class SpringState(Role role, string clip, (float Driver, float Double) length) : ClipState(clip)
{
    /// <summary>Seconds.</summary>
    protected abstract float Time { get; }

    public override void Enter()
    {
        base.Enter();
        if (mBaseAnimator != null && Time > 0) mBaseAnimator.Speed = (role.IsDriver ? length.Driver : length.Double) / Time;
    }

    public override void Exit()
    {
        if (mBaseAnimator != null) mBaseAnimator.Speed = 1;
    }
}

/// <summary>The way up in a high jump.</summary>
public sealed class Bed1FSM(Role role) : SpringState(role, "JumpStart", (0.66f, 0.52f))
{
    protected override float Time => GameData.Instance.springUpTime;
}

/// <summary>The way down in a high jump.</summary>
public sealed class Bed2FSM(Role role) : SpringState(role, "JumpOver", (0.51f, 0.6f))
{
    protected override float Time => GameData.Instance.springUpTotalTime;
}
