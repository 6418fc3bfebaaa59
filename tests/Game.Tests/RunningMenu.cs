namespace FiveLanes.Game.Tests;

/// <summary>A running game on its title page, on a Monday.</summary>
public abstract class RunningMenu : RunningGame
{
    protected const string Tiles = "FuncBtns/BottomLeft/Layout/";

    protected static readonly DateTime Monday = new(2026, 3, 2, 9, 30, 0);

    protected static UIManager UI => UIManager.Instance;

    protected RunningMenu()
    {
        world.Date = () => Monday;
        StartGame();
    }

    /// <summary>From the title, as a player who has finished the guide and signed in today.</summary>
    protected static CMMainPanel OpenMenu()
    {
        Record.pIsFinishGuide = true;
        Record.IsCanSign();
        Record.SignIn();
        Press(UI.GetUIPage<CMStartPanel>()!, "BtnStart");
        return UI.GetUIPage<CMMainPanel>()!;
    }
}
