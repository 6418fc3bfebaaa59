namespace FiveLanes.Game;

/// <summary>Praises a good blow.</summary>
public sealed class DLPerfectUIPanel : UIBoxBase
{
    public void PlayAnimation() { }
}
