namespace FiveLanes.Game;

/// <summary>The run stands still until the player goes on, starts it over or goes home.</summary>
public sealed class DLPausePanel : PausingPage
{
    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("InfoList/ContinueBtn", GoOn);
        GetButton("InfoList/RestartBtn", () => RunnerPages.PlayAgain(this));
        GetButton("InfoList/BackMapBtn", () => RunnerPages.GoHome(this));
    }

    /// <summary>Back to the page of the run, which counts down first.</summary>
    void GoOn()
    {
        Hide();
        PrePanel?.Show();
        PrePanel?.StartNumFlash();
    }
}
