namespace FiveLanes.Game;

/// <summary>Names the makers of the game.</summary>
public sealed class CMUIAbout : UIElement
{
    UIText? mTxt;

    public override void OnCreate()
    {
        base.OnCreate();
        mTxt = GetElement<UIText>("Content/Paper/Text");
        GetButton("Content/CloseContent/BtnClose", Hide);
    }

    public override void OnShow()
    {
        base.OnShow();
        mTxt?.SetText(SystemCaller.Instance.AboutInfo + "\n" + SystemCaller.Instance.StateMent_Function);
    }
}
