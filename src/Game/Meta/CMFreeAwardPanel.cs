namespace FiveLanes.Game;

/// <summary>Comes after a free toy and leads to the next one.</summary>
public sealed class CMFreeAwardPanel : UIBoxBase
{
    /// <summary>Row of the toy that was given.</summary>
    public int pId { get; set; }

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("Content/BtnNext", Next);
    }

    void Next()
    {
        Hide();
        if (CMFreeToyData.dataMap.GetValueOrDefault(pId)?.pPush is > 0 and var next)
            Open<CMFreeToyPanel>(page => page.SetItem(next, EToyType.ADType, isNewDay: next == 1));
    }
}
