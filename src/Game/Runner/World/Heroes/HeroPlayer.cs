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
        pMSAnimBaseController.Exit();
    }

    protected override void OnDestroyed() => Exit();

    public void SetCurAnimState(EnumDataDef.MSAnimState state) => pMSAnimBaseController.pCurAnimState = state;

    public void TurnLeft() => pMSAnimBaseController.TurnLeft();
    public void TurnRight() => pMSAnimBaseController.TurnRight();
    public void Idle() => pMSAnimBaseController.Idle();
    public void Drive() => pMSAnimBaseController.Drive();
    public void SprintStart() => pMSAnimBaseController.SprintStart();
    public void SprintOver() => pMSAnimBaseController.SprintOver();
    public void JumpStart() => pMSAnimBaseController.JumpStart();
    public void JumpOver() => pMSAnimBaseController.JumpOver();
    public void Die() => pMSAnimBaseController.Die();

    /// <summary>Plays the crash; several hits play it one after the other.</summary>
    public void Crash()
    {
        if (pMSAnimBaseController.pCurAnimState == EnumDataDef.MSAnimState.Crash) return;
        SetCurAnimState(EnumDataDef.MSAnimState.Crash);
        pMSAnimBaseController.Crash();
    }
}
