namespace FiveLanes.Game;

/// <summary>Shows who is going to dash and what he turns into, then starts the dash.</summary>
public sealed class DLIllustrationPanel : UIBoxBase
{
    const float ShowTime = 1.5f; // real seconds

    UIImage? MainRoleImage, RobotImage;
    float StartDashTime;

    public override void OnCreate()
    {
        base.OnCreate();
        MainRoleImage = GetElement<UIImage>("UpBackGround/RoleImg");
        RobotImage = GetElement<UIImage>("DownBackGround/BotImg");
    }

    public override void OnShow()
    {
        base.OnShow();
        StartDashTime = 0;
        var role = DataCenter.Instance.RoleDataHandle.curUseID;
        MainRoleImage?.SetSprit(ImagePathDef.VSPANELPATH, $"player_{role}");
        RobotImage?.SetSprit(ImagePathDef.VSPANELPATH, $"rival_{role}");
        foreach (var tween in Object.GetAllBelow<UITweenPosition>(inactive: true)) PlayTweener(tween);
        RunnerPages.PlaySound("chongci");
    }

    protected override void Update()
    {
        if (TimeManager.Instance.pIsPauseGame) return;
        StartDashTime += TimeManager.unscaledDeltaTime;
        if (StartDashTime < ShowTime) return;
        Hide();
        RoleService.Instance.GetRunningRole()?.StartDash();
    }
}
