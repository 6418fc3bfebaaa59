namespace FiveLanes.Game;

/// <summary>Keeps the state of the driver at the wheel.</summary>
public sealed class AnimatorCallBack : AnimatorListener
{
    static readonly Dictionary<string, EnumDataDef.MSAnimState> States = new()
    {
        [MSAnimatorNameDefine.TurnLeft] = EnumDataDef.MSAnimState.TurnLeft,
        [MSAnimatorNameDefine.TurnRight] = EnumDataDef.MSAnimState.TurnRight,
        [MSAnimatorNameDefine.Idle] = EnumDataDef.MSAnimState.Idle,
        [MSAnimatorNameDefine.Drive] = EnumDataDef.MSAnimState.Drive,
        [MSAnimatorNameDefine.Crash] = EnumDataDef.MSAnimState.Crash,
        [MSAnimatorNameDefine.SprintStart] = EnumDataDef.MSAnimState.SprintStart,
        [MSAnimatorNameDefine.JumpStart] = EnumDataDef.MSAnimState.JumpStart,
        [MSAnimatorNameDefine.Die] = EnumDataDef.MSAnimState.Die,
    };

    protected override void OnStateEnter(string state)
    {
        if (States.TryGetValue(state, out var known)) HeroManager.Instance.pHeroPlayer?.SetCurAnimState(known);
    }

    protected override void OnStateUpdate(Animator animator) => FSMManager.Instance.NotifyFSM(animator);

    protected override void OnStateExit(string state)
    {
        // A movement in several parts goes on with the next part.
        if (state is MSAnimatorNameDefine.TurnLeft or MSAnimatorNameDefine.TurnRight or MSAnimatorNameDefine.Idle or MSAnimatorNameDefine.Drive
            or MSAnimatorNameDefine.Crash or MSAnimatorNameDefine.SprintOver or MSAnimatorNameDefine.JumpOver)
            HeroManager.Instance.pHeroPlayer?.SetCurAnimState(EnumDataDef.MSAnimState.Drive);
    }
}
