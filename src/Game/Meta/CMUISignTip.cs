namespace FiveLanes.Game;

/// <summary>Shows the driver or car that a sign-in has brought, and where to find it later.</summary>
public sealed class CMUISignTip : DialogPage
{
    UIImage? mImgArt, mImgDetail;
    Dictionary<int, int> mGift = [];

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("Content/CloseContent/BtnClose", Hide);
        mImgArt = GetElement<UIImage>("Content/Art");
        mImgDetail = GetElement<UIImage>("Content/Detail");
        foreach (var picture in (string[])["Content/Art", "Content/Detail"]) GetButton(picture, TakeGift);
    }

    /// <param name="id">Row of the sign-in table.</param>
    /// <param name="action">Called once, with true, when the page hides.</param>
    public void InitItem(int id, Action<bool> action)
    {
        pHideAction = action;
        var row = CMSignData.dataMap[id];
        mGift = row.pGetItem;
        mImgArt?.SetSpritWithActive(ImagePathDef.SIGNPANELPATH, row.pTipArt);
        mImgDetail?.SetSpritWithActive(ImagePathDef.SIGNPANELPATH, row.pTipDetail);
    }

    /// <summary>A press on it, or on the words below, puts it on the menu's stage, ready to race.</summary>
    void TakeGift()
    {
        Hide();
        Purse.Change(() => Purse.TakeSeat(mGift));
        RCUILogic.Instance.GreetAgain();
    }
}
