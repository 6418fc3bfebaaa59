namespace FiveLanes.Game;

/// <summary>Explains the monthly pack.</summary>
public sealed class CMWODetailPanel : UIBoxBase
{
    public Action? OnClosed { get; set; }

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("BtnClose", () =>
        {
            Hide();
            OnClosed?.Invoke();
        });
    }
}
