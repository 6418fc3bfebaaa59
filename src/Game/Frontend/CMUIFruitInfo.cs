namespace FiveLanes.Game;

/// <summary>Collected fruit of the fruit contest.</summary>
public sealed class CMUIFruitInfo : UIElement
{
    public void SetGamePanel(CMGamePanel panel) { }
    public void PlusFruit(int num) { }
}
