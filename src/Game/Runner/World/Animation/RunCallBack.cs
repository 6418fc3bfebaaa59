namespace FiveLanes.Game;

/// <summary>Tells a role when it just runs.</summary>
public sealed class RunCallBack : AnimatorListener
{
    protected override void OnStateEnter(string state)
    {
        if (state != RunFSM.Clip || Object.Get<Role>() is not { } role) return;
        role.pCurAnimState = EnumDataDef.AnimState.Run;
        role.StartTickBackHead();
    }

    protected override void OnStateExit(string state)
    {
        if (state == RunFSM.Clip) Object.Get<Role>()?.BackHeadTimer?.Stop();
    }
}
