namespace FiveLanes.Game;

/// <summary>All activities of the runner game; each leads to its explanation. Nothing leads here.</summary>
public sealed class DLActiviyPanel2 : UIBoxBase
{
    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("CloseBtn", Hide);
        if (Object.Find("PropList/MiddleScroll/Content/GoodsItem") is not { } sample) return;
        foreach (var (id, row) in DLActivityData.dataMap)
        {
            if (AddElement<DLActivityItem>(sample, "GoodsItem" + id) is not { } item) continue;
            item.SetUI(id, row.headImg, row.content);
            item.OnItemClickGoods = Explain;
        }
    }

    void Explain(int id)
    {
        Hide();
        Open<DLActiviyExplicationPanel>()?.setparam(id);
    }
}
