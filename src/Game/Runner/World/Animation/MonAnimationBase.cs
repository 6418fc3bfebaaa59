namespace FiveLanes.Game;

/// <summary>Names and triggers of a monster's states.</summary>
public static class MonAnimationDef
{
    public const string Attack_1FSM = "Attack_1", Attack_2FSM = "Attack_2", Attack_3FSM = "Attack_3", BehitFSM = "Behit", DieFSM = "Die",
        TauntFSM = "Taunt", StandFSM = "Stand";
}

public abstract class MonAnimationBase(Animator baseAnimator, string TriggerName) : SimpleAnimatorBase(baseAnimator, TriggerName);

public sealed class Attack_1FSM(Animator baseAnimator, string TriggerName) : MonAnimationBase(baseAnimator, TriggerName);
public sealed class Attack_2FSM(Animator baseAnimator, string TriggerName) : MonAnimationBase(baseAnimator, TriggerName);
public sealed class Attack_3FSM(Animator baseAnimator, string TriggerName) : MonAnimationBase(baseAnimator, TriggerName);
public sealed class BehitFSM(Animator baseAnimator, string TriggerName) : MonAnimationBase(baseAnimator, TriggerName);
public sealed class DieFSM(Animator baseAnimator, string TriggerName) : MonAnimationBase(baseAnimator, TriggerName);
public sealed class StandFSM(Animator baseAnimator, string TriggerName) : MonAnimationBase(baseAnimator, TriggerName);
public sealed class TauntFSM(Animator baseAnimator, string TriggerName) : MonAnimationBase(baseAnimator, TriggerName);
