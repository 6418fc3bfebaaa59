namespace FiveLanes.Game;

/// <summary>An empty menu, for trying out new pages.</summary>
public sealed class GSTestUI : GameState
{
    public GSTestUI() => pGameState = EGameState.GSMain;
}
