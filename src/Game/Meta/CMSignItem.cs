namespace FiveLanes.Game;

/// <summary>One day of the week.</summary>
public sealed class CMSignItem : UIElement
{
    UIImage? mImgProp, mImgHad;
    UIText? mTxtDay, mTxtNum;
    int mDay;

    /// <summary>Its row of the table.</summary>
    public int pId { get; private set; }

    public override void OnCreate()
    {
        base.OnCreate();
        mImgProp = GetElement<UIImage>("Prop");
        mImgHad = GetElement<UIImage>("ImgHad");
        mTxtDay = GetElement<UIText>("Day");
        mTxtNum = GetElement<UIText>("Num");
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
        mImgHad?.SetActive(mDay <= RCPlayerData.Instance.SignedThisWeek);
    }
}
