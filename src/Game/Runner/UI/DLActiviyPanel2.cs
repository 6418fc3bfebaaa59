namespace FiveLanes.Game;

/// <summary>All activities of the runner game; each leads to its explanation.</summary>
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

/// <summary>What an activity is about, and how far the player has come with his collections for it.</summary>
public sealed class DLActiviyExplicationPanel : UIBoxBase
{
    // Activities that collect something.
    const int Bills = 2, BillsAndTotems = 3;

    UIText? ContextTxt, ContextTxtEx1, ContextTxtEx2;

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("SureBtn", Hide);
        ContextTxt = GetElement<UIText>("ContextTxt");
        ContextTxtEx1 = GetElement<UIText>("ContextTxtEx1");
        ContextTxtEx2 = GetElement<UIText>("ContextTxtEx2");
    }

    public void setparam(int index)
    {
        var (player, goal) = (DataCenter.Instance.PlayerData, DLGameGlobalData.Instance.maxRMBtoexchange);
        ContextTxt?.SetText(DLActivityData.dataMap[index].explanation);
        ContextTxtEx1?.SetText(index is Bills or BillsAndTotems ? $"已搜集话费：{player.GetPropNum(RunnerProp.PhoneBill)}/{goal}元" : "");
        ContextTxtEx2?.SetText(index == BillsAndTotems ? $"已搜集图腾：{player.GetPropNum(RunnerProp.Totem)}/{goal}个" : "");
    }
}
