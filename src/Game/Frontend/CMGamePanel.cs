namespace FiveLanes.Game;

/// <summary>What stands over the road during a race.</summary>
public sealed class CMGamePanel : UIBoxBase
{
    public EGameType pEGameType { get; set; }
}
