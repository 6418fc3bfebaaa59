namespace FiveLanes.Game;

/// <summary>Covers the game while a scene loads.</summary>
public sealed class CJLoadingPanel : UIBoxBase
{
    UIImage? mImgTitle, mImgFill;
    UIText? mTxtFill;

    public override void OnCreate()
    {
        base.OnCreate();
        mImgTitle = GetElement<UIImage>("Content/Title");
        mImgFill = GetElement<UIImage>("Content/FillContent/Fill");
        mTxtFill = GetElement<UIText>("Content/FillContent/TxtFill");
    }

    public override void OnShow()
    {
        base.OnShow();
        mImgTitle?.SetSprit(ImagePathDef.STARTPANELPATH, $"Icon_{SystemCaller.Instance.V_Image_Function}");
        SetLoadingPercentage(0);
    }

    /// <param name="process">0 to 100.</param>
    public void SetLoadingPercentage(float process)
    {
        if (mImgFill?.image is { } bar) bar.Fill = process * 0.01f;
        mTxtFill?.SetText($"{(int)process}%");
    }
}
