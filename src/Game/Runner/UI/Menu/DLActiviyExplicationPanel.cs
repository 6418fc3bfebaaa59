namespace FiveLanes.Game;

/// <summary>What an activity is about, and how far the player has come with his collections for it.</summary>
public sealed class DLActiviyExplicationPanel : UIBoxBase
{
    // Activities that collect something.
    const int Bills = 2, BillsAndTotems = 3;

    UIImage? Img;
    UIText? ContextTxt, ContextTxtEx1, ContextTxtEx2;

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("SureBtn", Hide);
        Img = GetElement<UIImage>("Img");
        ContextTxt = GetElement<UIText>("ContextTxt");
        ContextTxtEx1 = GetElement<UIText>("ContextTxtEx1");
        ContextTxtEx2 = GetElement<UIText>("ContextTxtEx2");
    }

    public void setparam(int index)
    {
        var (player, row, goal) = (DataCenter.Instance.PlayerData, DLActivityData.dataMap[index], DLGameGlobalData.Instance.maxRMBtoexchange);
        Img?.SetSprit(ImagePathDef.DLACTIVITYPANELPATH, row.content);
        ContextTxt?.SetText(row.explanation);
        // Without a goal nothing is collected.
        var (bills, totems) = (index is Bills or BillsAndTotems && goal != "0", index == BillsAndTotems && goal != "0");
        ContextTxtEx1?.SetText(bills ? $"已搜集话费：{player.GetPropNum(RunnerProp.PhoneBill)}/{goal}元" : "");
        ContextTxtEx2?.SetText(totems ? $"已搜集图腾：{player.GetPropNum(RunnerProp.Totem)}/{goal}个" : "");
    }
}
