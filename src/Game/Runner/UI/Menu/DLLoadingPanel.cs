namespace FiveLanes.Game;

/// <summary>An older loading page of the runner game: the same with tips, of which the very first one stays. Nothing leads here.</summary>
public sealed class DLLoadingPanel : LoadingPanel
{
    const float CHANGE_TIP_TIME = 2; // seconds

    UIText? mTips;
    float mTimePass;
    bool mFristGame;

    public override void OnCreate()
    {
        base.OnCreate();
        mTips = GetElement<UIText>("Tips");
    }

    public override void OnShow()
    {
        base.OnShow();
        SetLoadingPercentage(0);
        Object.Find("Logo")?.Get<PlayTween>()?.Play(true);
        ShowTip();
    }

    void ShowTip()
    {
        mTimePass = 0;
        mTips?.SetText(CfgCollectorManager.Instance.pLoadingTipsCfgReader.pList.GetTip(out mFristGame));
    }

    protected override void LateUpdate()
    {
        mTimePass += TimeManager.deltaTime;
        if (!mFristGame && mTimePass >= CHANGE_TIP_TIME) ShowTip();
    }
}
