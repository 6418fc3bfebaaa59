namespace FiveLanes.Game;

/// <summary>An older pause page of the runner game. It has no way to start a stage over. Nothing leads here.</summary>
public sealed class PausePanel : RunPause
{
    static EGameState? State => GameStateManager.Instance.pCurrentGS?.pGameState;

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("InfoList/ContinueBtn", () =>
        {
            if (State == EGameState.GSBattleSpace) ContinueGame<BattleSpacePanel>();
            else Hide();
        });
        GetButton("InfoList/RestartBtn", () =>
        {
            if (State != EGameState.GSEndless) return;
            Hide();
            GameStateManager.Instance.ChangeGS<GSEndless>();
        });
        GetButton("InfoList/BackMapBtn", () =>
        {
            BackMapGame();
            if (State == EGameState.GSEndless) GameStateManager.Instance.ChangeGS<GSMain>();
        });
    }

    /// <summary>Closes the page; time goes on.</summary>
    public void BackMapGame() => Hide();
}
