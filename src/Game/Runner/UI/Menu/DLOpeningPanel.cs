namespace FiveLanes.Game;

/// <summary>An older title of the runner game. On the first start of a day it leads to the reward of the day. Nothing leads here.</summary>
public sealed class DLOpeningPanel : UIBoxBase
{
    UIButton? StartBtn;
    PlayTween? ptClickToContinue;

    public override void OnCreate()
    {
        base.OnCreate();
        StartBtn = GetButton("StartBtn", StartGame);
        ptClickToContinue = Object.Find("StartBtn/ClickToContinue")?.Get<PlayTween>();
    }

    public override void OnShow()
    {
        base.OnShow();
        StartBtn?.Disable();
        StartBtn?.Object.Get<PlayTween>()?.Play(true);
        ptClickToContinue?.Play(true);
        // The map is only to celebrate stars that are new from now on.
        var player = DataCenter.Instance.PlayerData;
        player.AwardStars = Math.Max(player.AwardStars, player.GetPropNum(RunnerProp.SurpriseStar));
    }

    protected override void Update()
    {
        if (ptClickToContinue?.IsPlaying() != true) StartBtn?.Enable();
    }

    void StartGame()
    {
        if (SystemCaller.Instance.BTOffice != 1 && DLGuideManager.Instance.SectionTwoFinish() && DataCenter.Instance.PlayerData.StartDay()) Open<DLDailyPanel>();
        else Hide();
    }
}
