namespace FiveLanes.Game;

/// <summary>Plays a sub-space until who runs has passed its end.</summary>
public abstract class SubSpaceState : RunnerState
{
    const int EndGoal = 1009;

    bool IsWin;

    /// <param name="mode">Of the run it was entered from: the way back.</param>
    protected SubSpaceState(EGameState state, EGameMode mode) => (pGameState, pGameMode) = (state, mode);

    protected override void OnGameStateUpdate(float deltaTime)
    {
        if (RoleService.Instance.GetRunningRole() is { } role) CalDistance(role);
        base.OnGameStateUpdate(deltaTime);
    }

    /// <summary>Not before somebody is there: the car that waits in its stage would count as who has gone along the road.</summary>
    protected override void OnGameStateLateUpdate(float deltaTime)
    {
        if (RoleService.Instance.GetRunningRole() != null) base.OnGameStateLateUpdate(deltaTime);
    }

    void CalDistance(Role role)
    {
        var run = GameData.Instance;
        run.BattleDistance = pSpace.pEndPoint.Z - role.GetPos().Z;
        run.BattleEndDistance = run.BattleDistance + GameData.EndMargin;
        if (run.BattleEndDistance > 0 || IsWin) return;
        IsWin = true;
        OnEnd(role);
        run.ReachGoal(EndGoal);
        Leave();
    }

    protected void Leave()
    {
        if (WayBack() is { } state) GameStateManager.Instance.SwitchGS(state);
    }

    protected virtual void OnEnd(Role role) { }

    /// <summary>Null: nowhere, and the sub-space stays.</summary>
    protected abstract GameState? WayBack();

    protected override void OnGameStateGoingUnload() => ClearRes();

    protected virtual void ClearRes()
    {
        RoleService.Instance.ClearRole();
        EnvironmentManager.Instance.ReleaseEnvironment();
        pSpace.ExitGameScene();
    }
}
