namespace FiveLanes.Game;

/// <summary>Shows the driver or car that a sign-in has brought, and where to find it later.</summary>
public sealed class CMUISignTip : DialogPage
{
    UIImage? mImgArt, mImgDetail;

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("Content/CloseContent/BtnClose", Hide);
        mImgArt = GetElement<UIImage>("Content/Art");
        mImgDetail = GetElement<UIImage>("Content/Detail");
    }

    /// <param name="id">Row of the sign-in table.</param>
    /// <param name="action">Called once, with true, when the page hides.</param>
    public void InitItem(int id, Action<bool> action)
    {
        pHideAction = action;
        var row = CMSignData.dataMap[id];
        mImgArt?.SetSpritWithActive(ImagePathDef.SIGNPANELPATH, row.pTipArt);
        mImgDetail?.SetSpritWithActive(ImagePathDef.SIGNPANELPATH, row.pTipDetail);
    }
}
