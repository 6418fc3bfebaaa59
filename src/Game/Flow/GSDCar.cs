namespace FiveLanes.Game;

/// <summary>A race.</summary>
public sealed class GSDCar : GameState
{
    public const string SCENE_NAME = "GameScreen";

    public GSDCar()
    {
        pGameState = EGameState.GSGame;
        pGameMode = EGameMode.NormalGame;
    }

    public override void JumpGS() => LoadScene(SCENE_NAME);
}
