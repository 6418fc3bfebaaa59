namespace FiveLanes.Game;

/// <summary>Shows who is going to dash and what he turns into, then starts the dash.</summary>
public sealed class DLIllustrationPanel : UIBoxBase
{
    const float ShowTime = 1.5f; // real seconds

    const string Double = "Prefabs/PlayerCar/{0}_Plane";

    /// <summary>Half of what the double's picture shows from top to bottom, and the ground below its middle; units.</summary>
    const float DoubleHeight = 2.35f, Ground = -1.5f;

    /// <summary>It shows its face and its right side.</summary>
    const float Turn = 25;

    UIImage? MainRoleImage;
    UIRawImage? RobotImage;
    RenderIdleUnit? RobotUnit;
    float StartDashTime;

    public override void OnCreate()
    {
        base.OnCreate();
        MainRoleImage = GetElement<UIImage>("UpBackGround/RoleImg");
        RobotImage = GetElement<UIRawImage>("DownBackGround/BotImg");
    }

    public override void OnShow()
    {
        base.OnShow();
        StartDashTime = 0;
        var role = DataCenter.Instance.RoleDataHandle.curUseID;
        MainRoleImage?.SetSprit(ImagePathDef.VSPANELPATH, $"player_{role}");
        if (RobotImage != null) ShowDouble(RobotImage, role);
        foreach (var tween in Object.GetAllBelow<UITweenPosition>(inactive: true)) PlayTweener(tween);
        RunnerPages.PlaySound(AudioNameDef.chongci);
    }

    void ShowDouble(UIRawImage picture, int role)
    {
        RobotUnit = new(picture);
        RobotUnit.pRenderTexObj.pCameraOrthographicSize = DoubleHeight;
        RobotUnit.ClearIdles(Ground);
        RobotUnit.AddIdle(role, Vector3.Zero, Double);
        RobotUnit.pIdleTrans?.LocalEuler = new(0, 180 + Turn, 0);
    }

    public override void OnHide()
    {
        base.OnHide();
        RobotUnit?.ReleaseSourse();
        RobotUnit = null;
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
