namespace FiveLanes.Game;

/// <summary>Place, progress and energy lights of the championship race.</summary>
public sealed class CMUIRaceInfo : UIElement
{
    public void PlusLighs(int num) { }
}
