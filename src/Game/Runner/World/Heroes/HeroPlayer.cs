namespace FiveLanes.Game;

/// <summary>The figure at the wheel of the player's car.</summary>
public sealed class HeroPlayer : Entity
{
    // Seconds until it looks around for the first time, and from then on.
    static readonly (int From, int To) FirstGlance = (4, 6), NextGlance = (15, 17);

    Timer? BackHeadTimer;

    public Animator? RoleAnimator { get; private set; }
    public MSAnimBaseController pMSAnimBaseController { get; } = new();

    /// <param name="figure">The figure; its animator may be on its seat.</param>
    public override void Init(int id, SceneObject figure)
    {
        Id = id;
        RoleAnimator = figure.GetAbove<Animator>();
        Object.GetOrAdd<AnimatorCallBack>().Animator = RoleAnimator;
        pMSAnimBaseController.Enter(RoleAnimator);
        BackHeadTimer = Timer.CreateTimer(RandomHelper.GetRandom(FirstGlance.From, FirstGlance.To), _ => Glance(), null);
    }

    void Glance()
    {
        if (pMSAnimBaseController.pCurAnimState != EnumDataDef.MSAnimState.Drive) return;
        Idle();
        BackHeadTimer!.SetTotalTime(RandomHelper.GetRandom(NextGlance.From, NextGlance.To));
        BackHeadTimer.Start();
    }

    public override void Execute(float deltaTime) => BackHeadTimer?.Update(deltaTime);

    public override void Exit()
    {
        BackHeadTimer?.Destroy();
        BackHeadTimer = null;
    }

    public void SetCurAnimState(EnumDataDef.MSAnimState state) => pMSAnimBaseController.pCurAnimState = state;

    public void TurnLeft() => Change(MSAnimationDef.MSTurnLeft);
    public void TurnRight() => Change(MSAnimationDef.MSTurnRight);
    public void Idle() => Change(MSAnimationDef.MSIdle);
    public void Drive() => Change(MSAnimationDef.MSDrive);
    public void SprintStart() => Change(MSAnimationDef.MSSprintStart);
    public void SprintOver() => Change(MSAnimationDef.MSSprintOver);
    public void JumpStart() => Change(MSAnimationDef.MSJumpStart);
    public void JumpOver() => Change(MSAnimationDef.MSJumpOver);
    public void Die() => Change(MSAnimationDef.MSDie);

    /// <summary>Plays the crash; several hits play it one after the other.</summary>
    public void Crash()
    {
        if (pMSAnimBaseController.pCurAnimState == EnumDataDef.MSAnimState.Crash) return;
        SetCurAnimState(EnumDataDef.MSAnimState.Crash);
        Change(MSAnimationDef.MSCrash);
    }

    void Change(string state) => pMSAnimBaseController.ChangeStateAnim(state);
}
