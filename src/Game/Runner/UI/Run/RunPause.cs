namespace FiveLanes.Game;

/// <summary>A run stands still until the player goes on or leaves it.</summary>
public abstract class RunPause : PausingPage
{
    /// <summary>Closes this page and lets the page of the run count down before the run goes on.</summary>
    public void ContinueGame<T>() where T : RunHud
    {
        Hide();
        Open<T>()?.StartNumFlash();
    }
}
