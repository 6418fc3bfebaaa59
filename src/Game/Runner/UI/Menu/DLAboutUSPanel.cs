namespace FiveLanes.Game;

/// <summary>Names the makers of the runner game.</summary>
public sealed class DLAboutUSPanel : UIBoxBase
{
    UIText? AboutInfo, StateMents;

    public override void OnCreate()
    {
        base.OnCreate();
        AboutInfo = GetElement<UIText>("GameInfoList/AbouInfo");
        StateMents = GetElement<UIText>("GameInfoList/StateMents");
        GetButton("Close", Hide);
    }

    public override void OnShow()
    {
        base.OnShow();
        ShowInfo();
    }

    /// <summary>Asks the platform for its texts.</summary>
    public void ShowInfo()
    {
        AboutInfo?.SetText(SystemCaller.Instance.AboutInfo);
        StateMents?.SetText(SystemCaller.Instance.StateMent_Function);
    }
}
