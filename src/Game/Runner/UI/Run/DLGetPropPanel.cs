namespace FiveLanes.Game;

/// <summary>Shows what the player of the runner game has got.</summary>
public sealed class DLGetPropPanel : CMGetPanel
{
    public DLGetPropPanel() => automaticHideTime = DLGameGlobalData.Instance.getPropPanel_hideTime;

    /// <summary>Rays behind the things.</summary>
    SceneObject? Effect => Object.Find("Content/Rays");

    public override void OnShow()
    {
        base.OnShow();
        StartEffect();
    }

    public void StartEffect() => Effect?.SetActive(true);
    public void StopEffect() => Effect?.SetActive(false);

    protected override string Pictures => "Image/DLCommon/";
    protected override string TitleOf(GetPropContextInfo info) => info.Path + info.ImgName;
    protected override void PlayGetSound() => RunnerPages.PlaySound(AudioNameDef.huojiang);
}
