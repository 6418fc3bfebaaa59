namespace FiveLanes.Game;

/// <summary>Moves the figure at the wheel of the runner's car, from one state to the next.</summary>
public sealed class MSAnimBaseController
{
    readonly Dictionary<string, AnimationBase> AnimationDic = [];
    AnimationBase? mCurAnimation;

    /// <summary>As the animator reports it.</summary>
    public EnumDataDef.MSAnimState pCurAnimState { get; set; }

    public void Enter(Animator? animator)
    {
        mCurAnimation = null;
        AnimationDic[MSAnimationDef.MSIdle] = new MSIdleFSM();
        AnimationDic[MSAnimationDef.MSTurnRight] = new MSTurnRightFSM();
        AnimationDic[MSAnimationDef.MSTurnLeft] = new MSTurnLeftFSM();
        AnimationDic[MSAnimationDef.MSDrive] = new MSDriveFSM();
        AnimationDic[MSAnimationDef.MSCrash] = new MSCrashFSM();
        AnimationDic[MSAnimationDef.MSSprintStart] = new MSSprintStartFSM();
        AnimationDic[MSAnimationDef.MSSprintIn] = new MSSprintInFSM();
        AnimationDic[MSAnimationDef.MSSprintOver] = new MSSprintOverFSM();
        AnimationDic[MSAnimationDef.MSJumpStart] = new MSJumpStartFSM();
        AnimationDic[MSAnimationDef.MSJumpOver] = new MSJumpOverFSM();
        AnimationDic[MSAnimationDef.MSDie] = new MSDieFSM();
        foreach (var state in AnimationDic.Values) state.SetAnimator(animator);
    }

    /// <summary>Forgets the states: the figure keeps its pose until the next <see cref="Enter"/>.</summary>
    public void Exit()
    {
        foreach (var state in AnimationDic.Values) FSMManager.Instance.UnRegisterNotify(state);
        AnimationDic.Clear();
    }

    public void ChangeStateAnim(string name)
    {
        if (!AnimationDic.TryGetValue(name, out var next)) return;
        // The exit may already enter the state that follows; only then this one is entered.
        mCurAnimation?.Exit();
        mCurAnimation = next;
        next.Enter();
    }

    public void TurnLeft() => ChangeStateAnim(MSAnimationDef.MSTurnLeft);
    public void TurnRight() => ChangeStateAnim(MSAnimationDef.MSTurnRight);
    public void Idle() => ChangeStateAnim(MSAnimationDef.MSIdle);
    public void Drive() => ChangeStateAnim(MSAnimationDef.MSDrive);
    public void Crash() => ChangeStateAnim(MSAnimationDef.MSCrash);
    public void SprintStart() => ChangeStateAnim(MSAnimationDef.MSSprintStart);
    public void SprintOver() => ChangeStateAnim(MSAnimationDef.MSSprintOver);
    public void JumpStart() => ChangeStateAnim(MSAnimationDef.MSJumpStart);
    public void JumpOver() => ChangeStateAnim(MSAnimationDef.MSJumpOver);
    public void Die() => ChangeStateAnim(MSAnimationDef.MSDie);
}
