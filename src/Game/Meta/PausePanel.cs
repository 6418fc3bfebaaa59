namespace FiveLanes.Game;

/// <summary>An older pause page of the runner game. A stage can't be started over from it, and goes on in any case.</summary>
public sealed class PausePanel : UIBoxBase
{
    static EGameState? State => GameStateManager.Instance.pCurrentGS?.pGameState;

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("InfoList/ContinueBtn", () =>
        {
            GoOn();
            if (State == EGameState.GSBattleSpace) Open<BattleSpacePanel>()?.StartNumFlash();
        });
        GetButton("InfoList/RestartBtn", () =>
        {
            if (State != EGameState.GSEndless) return;
            GoOn();
            GameStateManager.Instance.ChangeGS<GSEndless>();
        });
        GetButton("InfoList/BackMapBtn", () =>
        {
            GoOn();
            if (State == EGameState.GSEndless) GameStateManager.Instance.ChangeGS<GSMain>();
        });
    }

    public override void OnShow()
    {
        base.OnShow();
        TimeManager.Instance.GamePause();
    }

    void GoOn()
    {
        Hide();
        TimeManager.Instance.GameResume();
    }
}
