namespace FiveLanes.Game;

/// <summary>A day with its reward.</summary>
public sealed class DailyPropClass : UIElement
{
    UIImage? TitleImg, PropImg, GetImg, PropImgBG;

    public override void OnCreate()
    {
        base.OnCreate();
        TitleImg = GetElement<UIImage>("TitleImg");
        PropImg = GetElement<UIImage>("PropImg");
        GetImg = GetElement<UIImage>("GetImg");
        PropImgBG = GetElement<UIImage>("PropImgBG");
    }

    /// <param name="day">1 to 7.</param>
    public void SetUi(int day)
    {
        var row = DL7DaysData.dataMap[day];
        TitleImg?.SetSprit(ImagePathDef.DLDAILYPANELPATH, row.titleId);
        PropImg?.SetSprit(ImagePathDef.DLDAILYPANELPATH, row.artId);
        Object.Find("Count")?.Get<Label>()?.Text = DLGameGlobalData.Instance.skillPropAddString + row.reward.Values.First();
        GetImgState(DataCenter.Instance.PlayerData.DailyDayCheck(day - 1));
        Show();
    }

    public void GetImgState(bool claimed)
    {
        GetImg?.SetActive(claimed);
        PropImgBG?.SetActive(claimed);
    }
}
