namespace FiveLanes.Game;

/// <summary>The run stands still until the player goes on, starts it over or goes home.</summary>
public sealed class DLPausePanel : RunPause
{
    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("InfoList/ContinueBtn", () =>
        {
            if (PrePanel is BattleSpacePanel) ContinueGame<BattleSpacePanel>();
            else ContinueGame<DLGamePanel>();
        });
        GetButton("InfoList/RestartBtn", RestartGame);
        GetButton("InfoList/BackMapBtn", BackMapGame);
    }

    /// <summary>Begins the run again, or offers stamina when there is too little for a stage.</summary>
    public void RestartGame() => RunnerPages.PlayAgain(this);

    /// <summary>Opens the present of stamina.</summary>
    public void ShowEnergyPackage(SceneObject go) => EnergyManager.Instance.EnergyPackage();

    /// <summary>Leaves the run.</summary>
    public void BackMapGame() => RunnerPages.GoHome(this);
}
