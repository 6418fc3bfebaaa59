namespace FiveLanes.Game;

/// <summary>An older pause page of the runner game. It has no way to start a stage over.</summary>
public sealed class PausePanel : PausingPage
{
    static EGameState? State => GameStateManager.Instance.pCurrentGS?.pGameState;

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("InfoList/ContinueBtn", () =>
        {
            Hide();
            if (State == EGameState.GSBattleSpace) Open<BattleSpacePanel>()?.StartNumFlash();
        });
        GetButton("InfoList/RestartBtn", () =>
        {
            if (State != EGameState.GSEndless) return;
            Hide();
            GameStateManager.Instance.ChangeGS<GSEndless>();
        });
        GetButton("InfoList/BackMapBtn", () =>
        {
            Hide();
            if (State == EGameState.GSEndless) GameStateManager.Instance.ChangeGS<GSMain>();
        });
    }
}
