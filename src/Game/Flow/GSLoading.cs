namespace FiveLanes.Game;

/// <summary>Current between the end of a state and the beginning of the next.</summary>
public sealed class GSLoading : GameState
{
    public GSLoading()
    {
        pGameState = EGameState.GSLoading;
        pGameMode = EGameMode.UI;
    }
}
