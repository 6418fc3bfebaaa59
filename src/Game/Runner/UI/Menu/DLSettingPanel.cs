namespace FiveLanes.Game;

/// <summary>The runner game's settings.</summary>
public sealed class DLSettingPanel : UIBoxBase
{
    /// <summary>Bits of the player's switches.</summary>
    const int Music = 0, Sound = 1;

    UIButtonToggleDot? Toggle1, Toggle2;
    UIButton? AboutBtn;

    static PlayerData Player => DataCenter.Instance.PlayerData;

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("Content/Close", Hide);
        Toggle1 = GetToggle("Content/ToggleItem1", Music);
        Toggle2 = GetToggle("Content/ToggleItem2", Sound);
        AboutBtn = GetButton("Content/AboutBtn", () =>
        {
            Hide();
            Open<DLAboutUSPanel>();
        });
    }

    UIButtonToggleDot? GetToggle(string path, int bit)
    {
        var toggle = GetElement<UIButtonToggleDot>(path);
        toggle?.OnBindEventClick(_ =>
        {
            if (toggle.ToggleClick()) Player.GameCtlStateAdd(bit);
            else Player.GameCtlStateMin(bit);
        });
        return toggle;
    }

    public override void OnShow()
    {
        base.OnShow();
        AboutBtn?.SetActive(SystemCaller.Instance.AboutInfo != "");
        Toggle1?.RefreshToggle(Player.GameCtlStateCheck(Music));
        Toggle2?.RefreshToggle(Player.GameCtlStateCheck(Sound));
    }
}

/// <summary>Who made the runner game.</summary>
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
        AboutInfo?.SetText(SystemCaller.Instance.AboutInfo);
        StateMents?.SetText(SystemCaller.Instance.StateMent_Function);
    }
}
