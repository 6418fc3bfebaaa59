namespace FiveLanes.Game;

/// <summary>The game stands still until the player goes back. Nothing leads here.</summary>
public sealed class UnusePanel : PausingPage
{
    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("BackBtn", Hide);
    }
}
