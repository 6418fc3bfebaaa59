namespace FiveLanes.Game;

/// <summary>Between two states with a scene load: ends the old one, then lets the next load its scene.</summary>
public sealed class GSLoading : GameState
{
    public GSLoading()
    {
        pGameState = EGameState.GSLoading;
        pGameMode = EGameMode.UI;
    }

    public override void JumpGS() => GameInterface.Instance.DoRoutine(_ => ClearResources());

    static IEnumerator<Wait> ClearResources()
    {
        GameSceneManager.Instance.ShowLoadingPage();
        GameStateManager.Instance.ClearSwitchGS();
        yield return Wait.Tick;
        GameInterface.Instance.OnLevelGoingUnload();
        yield return Wait.Tick;
        GameStateManager.Instance.JmpToGS();
    }
}
