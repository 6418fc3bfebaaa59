namespace FiveLanes.Game;

/// <summary>Place, progress and energy lights of the championship race.</summary>
public sealed class CMUIRaceInfo : UIElement
{
    public void SetGamePanel(CMGamePanel panel) { }
    public void PlusLighs(int num) { }
}
