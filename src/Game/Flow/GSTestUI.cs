namespace FiveLanes.Game;

/// <summary>A menu without scene or pages, to try new ones in.</summary>
public sealed class GSTestUI : GameState
{
    public GSTestUI() => pGameState = EGameState.GSMain;
}
