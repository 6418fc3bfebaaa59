namespace FiveLanes.Game;

/// <summary>The sign-in of the week. While one is due, the page closes only by signing.</summary>
public sealed class CMSignPanel : DialogPage
{
    const int DaysAWeek = 7;

    /// <summary>Rows of the first week begin at 1, those of every later week here.</summary>
    const int LaterWeeks = 11;

    readonly List<CMSignItem> mListSignItem = [];
    CMSignItem? mObjItem6, mObjItem7; // the seventh day of the first week, and of later ones
    SceneObject? closeContent;
    UIButton? mBtnSign;

    /// <summary>Called once, with true, when the reward of a sign-in has been shown.</summary>
    public Action<bool>? mHideAction;

    public void SetHideAction(Action<bool>? action) => mHideAction = action;

    public override void OnCreate()
    {
        base.OnCreate();
        closeContent = Object.Find("Content/CloseContent");
        GetButton("Content/CloseContent/BtnClose", Hide);
        mBtnSign = GetButton("Content/BtnSign", SignEvent);
        foreach (var day in Object.Find("Content/Items/Normal")?.Children ?? [])
            if (GetElement<CMSignItem>("Content/Items/Normal/" + day.Name) is { } item) mListSignItem.Add(item);
        mObjItem6 = GetElement<CMSignItem>("Content/Items/Item6");
        mObjItem7 = GetElement<CMSignItem>("Content/Items/Item7");
    }

    public override void OnShow()
    {
        base.OnShow();
        var record = RCPlayerData.Instance;
        if (!record.pIsCycleSign && record.pSignCount >= DaysAWeek && record.IsCanSign())
        {
            record.pIsCycleSign = true;
            record.Save();
        }
        mObjItem6?.Object.SetActive(!record.pIsCycleSign);
        mObjItem7?.Object.SetActive(record.pIsCycleSign);
        var first = record.pIsCycleSign ? LaterWeeks : 1;
        foreach (var (day, item) in Week.Index()) item?.InitItem(first + day, day + 1);
        DisplayBtn();
    }

    IEnumerable<CMSignItem?> Week => [.. mListSignItem, RCPlayerData.Instance.pIsCycleSign ? mObjItem7 : mObjItem6];

    void DisplayBtn()
    {
        var canSign = RCPlayerData.Instance.IsCanSign();
        closeContent?.SetActive(!canSign);
        mBtnSign?.SetActive(canSign);
    }

    void SignEvent()
    {
        var record = RCPlayerData.Instance;
        var row = CMSignData.dataMap[record.pSignCount < DaysAWeek ? record.pSignCount + 1 : LaterWeeks + record.pSignCount % DaysAWeek];
        Purse.Reward(row.pGetItem, also: record.SignIn, done: _ => ShowTip(row));
        Week.FirstOrDefault(day => day?.pId == row.id)?.RefreshUI();
        DisplayBtn();
        Hide();
    }

    void ShowTip(CMSignData row)
    {
        if (row.pTip == 0 || Open<CMUISignTip>(tip => tip.InitItem(row.id, _ => Finish())) == null) Finish();
    }

    void Finish() => CallOnce(ref mHideAction);
}
