namespace FiveLanes.Game;

/// <summary>The menus of the racing game.</summary>
public sealed class GSMain : GameState
{
    public const string SCENE_NAME = "MainScreen";

    public GSMain()
    {
        pGameState = EGameState.GSMain;
        pGameMode = EGameMode.UI;
    }

    public override void JumpGS() => LoadScene(SCENE_NAME);
}
