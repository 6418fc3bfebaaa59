namespace FiveLanes.Game;

/// <summary>Tells on the runner game's front page whether the day's reward was taken.</summary>
public sealed class DailyPanel : UIBoxBase
{
    UIButton? BtnClick;

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("Close", Hide);
        BtnClick = GetButton("BtnClick", () =>
        {
            Hide();
            Open<DLDailyPanel>();
        });
    }

    public override void OnShow()
    {
        base.OnShow();
        if (BtnClick == null) return;
        var player = DataCenter.Instance.PlayerData;
        player.StartDay();
        BtnClick.SetColor(player.DailyStateCheck(DLDailyPanel.Today) ? new(1, 1, 1, 0.5f) : Color.White);
        GuideManager.Instance.StartGuide(new GuidStep10SignDaily(BtnClick));
    }
}
