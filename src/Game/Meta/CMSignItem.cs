namespace FiveLanes.Game;

/// <summary>One day of the week. Today's shines, and a press on it signs in, too.</summary>
public sealed class CMSignItem : UIElement, ITakesClick
{
    UIImage? mImgProp, mImgHad;
    UIText? mTxtDay, mTxtNum;
    SceneObject? mObjToday;
    int mDay;

    /// <summary>Its row of the table.</summary>
    public int pId { get; private set; }

    public Action? OnSign { get; set; }

    bool ITakesButton.IsButton => mObjToday is { Active: true };
    void ITakesClick.OnClick(PointerEvent e) => OnSign?.Invoke();

    public override void OnCreate()
    {
        base.OnCreate();
        mImgProp = GetElement<UIImage>("Prop");
        mImgHad = GetElement<UIImage>("ImgHad");
        mTxtDay = GetElement<UIText>("Day");
        mTxtNum = GetElement<UIText>("Num");
        mObjToday = Object.Find("Today");
    }

    /// <param name="id">Row of the table.</param>
    /// <param name="day">1 to 7.</param>
    public void InitItem(int id, int day)
    {
        (pId, mDay) = (id, day);
        RefreshUI();
    }

    public void RefreshUI()
    {
        if (!CMSignData.dataMap.TryGetValue(pId, out var row))
        {
            Log.Error("Sign id=" + pId);
            return;
        }
        mTxtDay?.SetText(row.pDay);
        mTxtNum?.SetText(row.pPropNum);
        mImgProp?.SetSpritWithActive(ImagePathDef.SIGNPANELPATH, row.pArtId);
        var record = RCPlayerData.Instance;
        mImgHad?.SetActive(mDay <= record.SignedThisWeek);
        mObjToday?.SetActive(record.IsCanSign() && mDay == record.SignedThisWeek + 1);
    }
}
