namespace FiveLanes.Game;

/// <summary>Loads scenes behind the loading page, and hears the back key.</summary>
public sealed class GameSceneManager : SystemBase
{
    // Percent of the loading bar.
    const int FirstTarget = 50, ShownWhileLoading = 30;

    int mTargetProcess = FirstTarget;

    public static GameSceneManager Instance => World.Current.Single<GameSceneManager>();

    /// <param name="pt">Names the scene under <see cref="GameState.SCENE_TAG"/>.</param>
    public void LoadAsyncScene(ParamTable pt) { }

    /// <summary>How far the bar may go, in percent; at 100 the page closes.</summary>
    public void SetTargetProcess(int targetVal) => mTargetProcess = targetVal;
}
