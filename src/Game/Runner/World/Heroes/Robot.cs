namespace FiveLanes.Game;

/// <summary>Dashes in the role's place, and flies along the bonus road.</summary>
public sealed class Robot : Role
{
    const uint DashEffect = 10008;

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

    public void ShowDash()
    {
        PlaySound(DashSound, loop: true);
        StopSounds(ShieldSound, MagnetSound);
        AnimStateAdd(EnumDataDef.AnimState.Dash);
        ScreenEffectManager.Instance.CreateScreenEffect(DashEffect);
    }

    public override void Exit()
    {
        StopSounds(DashSound);
        base.Exit();
    }
}
