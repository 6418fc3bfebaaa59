namespace FiveLanes.Game;

/// <summary>Dashes in the role's place, and flies along the bonus road.</summary>
public sealed class Robot : Role
{
    const uint DashEffect = 10008;

    Timer? DashTimer;

    public override void Init(int roleId)
    {
        base.Init(roleId);
        if (!IsInLottery)
        {
            SetPos(Run.RolePrePos);
            pRoadChecker.pCurrentIndex = Run.PreRoadIndex;
        }
        RefreshState();
    }

    public override void Execute(float deltaTime)
    {
        base.Execute(deltaTime);
        DashTimer?.Update(deltaTime);
    }

    protected override void OnDash(int itemId)
    {
        PlaySound(DashSound, loop: true);
        StopSounds(ShieldSound, MagnetSound);
        Run.DashTime = BasisTime(itemId);
        DashTimer = Timer.CreateTimer(Run.DashTime, _ => DeDash(), null);
        AnimStateAdd(EnumDataDef.AnimState.Dash);
        ScreenEffectManager.Instance.CreateScreenEffect(DashEffect);
        if (Run.DashTime <= 0) DeDash();
    }

    /// <summary>Ends the dash; the role goes on from here.</summary>
    public override void DeDash()
    {
        Run.DashTime = 0;
        StopSounds(DashSound);
        AnimStateMin(EnumDataDef.AnimState.Dash);
        Run.RolePrePos = GetPos();
        Run.PreAnimState = pCurAnimState;
        Run.PreRoadIndex = pRoadChecker.pCurrentIndex;
        Run.PreMoveDelta = AnimController.moveDelta;
        RoleService.Instance.ClearRobot();
        RoleService.Instance.SetRoleVisible(true);
    }
}
