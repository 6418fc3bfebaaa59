namespace FiveLanes.Game;

/// <summary>A page for exchanges, of which there are none. Nothing leads here.</summary>
public sealed class DLExchangePanel : UIBoxBase
{
    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("CloseBtn", Hide);
        GetButton("GoBtn", () =>
        {
            Hide();
            Open<DLGoldenEggsPanel>();
        });
    }
}
