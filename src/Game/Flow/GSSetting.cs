namespace FiveLanes.Game;

/// <summary>Before the menu in debug runs: a page of switches.</summary>
public sealed class GSSetting : GameState
{
    public GSSetting()
    {
        pGameState = EGameState.GSMain;
        pGameMode = EGameMode.UI;
    }
}
