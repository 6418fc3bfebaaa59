namespace FiveLanes.Game;

/// <summary>The title, once after each start of the program.</summary>
public sealed class CMStartPanel : UIBoxBase
{
    UIImage? mImgTitle, mImgForest;
    UIButton? mBtnCer;

    static SystemCaller Switches => SystemCaller.Instance;

    public override void OnCreate()
    {
        base.OnCreate();
        mImgTitle = GetElement<UIImage>("A/qhuan_KJ");
        mImgForest = GetElement<UIImage>("BG/Forest");
        GetButton("BtnStart", GoOn);
        mBtnCer = GetElement<UIButton>("BtnCer");
        mBtnCer?.OnBindEventDown(_ => Switches.MMCertificationClick());
    }

    public override void OnShow()
    {
        base.OnShow();
        mImgTitle?.SetSprit(ImagePathDef.STARTPANELPATH, $"Icon_{Switches.V_Image_Function}");
        mImgForest?.SetSprit(ImagePathDef.STARTPANELPATH, $"XCStartPanel_{Switches.V_Image_Function}");
        mBtnCer?.SetActive(Switches.MMCertificationCtl == 1);
        Switches.ShowAndroidTip();
        After(0.7f, DisplayOfficial);
        CheckSilentUser();
        RefreshOnLineDate();
    }

    void GoOn()
    {
        Hide();
        RCUILogic.Instance.GetMainPanel()?.Show();
    }

    static void DisplayOfficial() => XCOfficialPanel.Offer(1 << 0);

    /// <summary>One edition asks once a month whether the player has been away.</summary>
    static void CheckSilentUser()
    {
        var (record, now) = (RCPlayerData.Instance, TimeManager.Instance.pNewDate);
        if (!Switches.HasMonthWO || !DateText.IsOtherMonth(now, record.WOSilentTime)) return;
        Switches.OSnndsWo_SilentUserCheck();
        record.WOSilentTime = DateText.Of(now);
        record.Save();
    }

    /// <summary>The online awards begin again each day.</summary>
    internal static void RefreshOnLineDate()
    {
        var (record, now) = (RCPlayerData.Instance, TimeManager.Instance.pNewDate);
        if (DateText.IsDay(record.pOnLineData, now)) return;
        record.pOnLineAward = ActivityOnlineCtl.Instance.pOnLineTimeSplit[0];
        record.pOnLineAwardIndex = 0;
        record.pOnLineData = DateText.Of(now);
        record.Save();
    }
}
