namespace FiveLanes.Game;

/// <summary>Plays a sub-space until the runner has passed its end.</summary>
public abstract class SubSpaceState : RunnerState
{
    const int EndGoal = 1009;

    /// <summary>The runner has passed the end.</summary>
    public bool IsWin { get; private set; }

    /// <param name="mode">The mode of the run from which it was entered: it tells the way back.</param>
    protected SubSpaceState(EGameState state, EGameMode mode) => (pGameState, pGameMode) = (state, mode);

    protected override void OnGameStateUpdate(float deltaTime)
    {
        base.OnGameStateUpdate(deltaTime);
        CalDistance();
    }

    /// <summary>Measures the way to the end, and leaves the space there.</summary>
    public void CalDistance()
    {
        if (RoleService.Instance.GetRunningRole() is not { } role) return;
        var run = GameData.Instance;
        run.BattleDistance = pSpace.pEndPoint.Z - role.GetPos().Z;
        run.BattleEndDistance = run.BattleDistance + GameData.EndMargin;
        run.NoteDistance(run.BattleDistance);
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

    /// <summary>The state that follows; null: none, and the sub-space stays.</summary>
    protected abstract GameState? WayBack();

    protected override void OnGameStateDestroy() => ClearRes();

    public override void ClearRes()
    {
        ClearRole();
        pSpace.ExitGameScene();
    }
}
