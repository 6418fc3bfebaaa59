namespace FiveLanes.Game;

/// <summary>A page for the runner game's tasks, of which there are none: those of the day stand in <see cref="TaskPanel"/>.</summary>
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
