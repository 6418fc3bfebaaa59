namespace FiveLanes.Game;

/// <summary>What a new runner sees first on the road.</summary>
public sealed class GuidStep2Introduce : IGuide
{
    public int GuideID { get; set; } = 2;
    public int GroupID { get; set; } = 1;
}
