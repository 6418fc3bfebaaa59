namespace FiveLanes.Game;

/// <summary>The scene behind the menu, with the player's role and car.</summary>
public sealed class CMMainScene : UIBoxBase
{
    public CJRoleManage? pRoleManager { get; private set; }
}
