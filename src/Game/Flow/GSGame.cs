namespace FiveLanes.Game;

/// <summary>A stage of the runner game.</summary>
public sealed class GSGame : GameState
{
    public GSGame()
    {
        pGameState = EGameState.GSGame;
        pGameMode = EGameMode.NormalGame;
    }
}
