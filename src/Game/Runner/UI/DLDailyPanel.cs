namespace FiveLanes.Game;

/// <summary>Rewards of the runner game's first seven days: one a day, and no day is lost.</summary>
public sealed class DLDailyPanel : UIBoxBase
{
    const int DaysAWeek = 7;

    /// <summary>Bit that says that the day's reward was taken; those below are the days.</summary>
    const int Today = 8;

    readonly List<DailyPropClass> PropList = [];

    static PlayerData Player => DataCenter.Instance.PlayerData;

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("Content/SureBtn", Claim);
        if (Object.Find("Content/DailyPropList/PropChild0") is not { } sample) return;
        for (var day = 0; day < DaysAWeek; day++)
            if (AddElement<DailyPropClass>(sample, "PropChild0" + day) is { } item) PropList.Add(item);
    }

    public override void OnShow()
    {
        base.OnShow();
        for (var day = 0; day < PropList.Count; day++) PropList[day].SetUi(day + 1);
    }

    void Claim()
    {
        var day = 0;
        while (Player.DailyDayCheck(day)) day++;
        if (day >= DaysAWeek || Player.DailyDayCheck(Today)) Hide();
        else
        {
            Player.DailyStateAdd(day);
            Player.DailyStateAdd(Today);
            Player.SaveConfigData();
            Hide();
            Runner.Reward(DL7DaysData.dataMap[day + 1].reward);
        }
    }
}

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
        GetImgState(DataCenter.Instance.PlayerData.DailyDayCheck(day - 1));
        Show();
    }

    public void GetImgState(bool claimed)
    {
        GetImg?.SetActive(claimed);
        PropImgBG?.SetActive(claimed);
    }
}

/// <summary>For exchanges; there are none yet, but eggs to collect for them.</summary>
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
