namespace FiveLanes.Game;

/// <summary>For the runner game's tasks; there are none yet.</summary>
public sealed class DLTaskPanel : UIBoxBase
{
    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("Content/CloseBtn", Hide);
        GetButton("Content/GoBtn", () =>
        {
            Hide();
            Open<DLPassSelectPanel>();
        });
    }
}
