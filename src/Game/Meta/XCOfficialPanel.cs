namespace FiveLanes.Game;

/// <summary>A gift for followers.</summary>
public sealed class XCOfficialPanel : UIBoxBase
{
    public void OpenWebSite() { }
}
