namespace FiveLanes.Game;

/// <summary>The player's role.</summary>
public sealed class Brisko : Role
{
    const float SlowDownTime = 0.1f, Standstill = 0.001f;

    // Seconds until it looks back, drawn from the first number to one below the second.
    static readonly (int From, int To) FirstLook = (2, 4), NextLook = (1, 4);

    /// <summary>Seconds of slowing down before a dash. They add up, so later dashes begin at once.</summary>
    float EnterDashTime;

    public override void Init(int roleId)
    {
        base.Init(roleId);
        BackHeadTimer = Timer.CreateTimer(RandomHelper.GetRandom(FirstLook.From, FirstLook.To), _ => LookBack(), null);
        BackHeadTimer.Stop();
    }

    public override void StartTickBackHead() => BackHeadTimer?.Start();

    void LookBack()
    {
        AnimController.BackHead();
        BackHeadTimer!.Stop();
        if (pCurAnimState != EnumDataDef.AnimState.Run) return;
        BackHeadTimer.SetTotalTime(RandomHelper.GetRandom(NextLook.From, NextLook.To));
        BackHeadTimer.Start();
    }

    public override void Execute(float deltaTime)
    {
        base.Execute(deltaTime);
        BackHeadTimer?.Update(deltaTime);
        if (IsEnterDashState && !TimeManager.Instance.pIsPauseGame) SlowDown(deltaTime);
    }

    void SlowDown(float deltaTime)
    {
        EnterDashTime += deltaTime;
        var speed = float.Lerp(TimeManager.timeScale, 0, Math.Min(EnterDashTime / SlowDownTime, 1));
        TimeManager.Instance.AskSpeed(this, speed > Standstill ? speed : 0);
        if (speed > Standstill) return;
        IsEnterDashState = false;
        EnterDashState();
    }

    protected override void OnDash(int itemId)
    {
        Run.DashItemId = itemId;
        Run.Spec_Sprint++;
        IsEnterDashState = true;
    }

    /// <summary>Shows who will dash; the page then starts it.</summary>
    public override void EnterDashState()
    {
        base.EnterDashState();
        if (GameStateManager.Instance.pCurrentGS?.CreateAndGetUIPage<DLIllustrationPanel>() is { } page) page.Show();
        else StartDash();
    }

    /// <summary>Hands the run over to the double.</summary>
    public override void StartDash()
    {
        TimeManager.Instance.TakeSpeedBack(this);
        Run.RolePrePos = GetPos();
        Run.PreMoveDelta = AnimController.moveDelta;
        Run.PreAnimState = pCurAnimState;
        RoleService.Instance.SetRoleVisible(false);
        if (RoleService.Instance.CreateRobot() is { } robot) robot.Dash(Run.DashItemId);
        else RoleService.Instance.SetRoleVisible(true);
    }
}
