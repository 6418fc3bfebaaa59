namespace FiveLanes.Game;

/// <summary>An offer with its button, which is pale while there is nothing to get.</summary>
public sealed class HolidayItem : UIElement
{
    const string PATH = "Image/CM/HolidayPanel/{0}";

    UIImage? mImgTitle, mImgInfo, mImgFill;
    UIText? mTxtEx1, mTxtEx2, mTxtFillNum;
    SceneObject? mObjFillContent;
    UIButton? mBtnSelect;
    bool mIsLit;

    public int pId { get; private set; }
    public Action<HolidayItem>? OnItemSelect { get; set; }

    /// <summary>It gives the online award, and shows the time until then.</summary>
    public CMMainPanel? pMainPanel => RCUILogic.Instance.GetMainPanel();

    HolidayData Row => HolidayData.dataMap[pId];

    /// <summary>The races of the day are done, and their prize waits.</summary>
    public static bool CanTakePrize
    {
        get
        {
            RCPlayerData.Instance.GetHolidayTaskCurTarget(HolidayPanel.Races, out var count, out var target);
            return count >= target && !RCPlayerData.Instance.GetHolidayAward(HolidayPanel.Races);
        }
    }

    public override void OnCreate()
    {
        base.OnCreate();
        mImgTitle = GetElement<UIImage>("Layout/Title");
        mImgInfo = GetElement<UIImage>("Layout2/Info");
        mTxtEx1 = GetElement<UIText>("TxtEx1");
        mTxtEx2 = GetElement<UIText>("BtnSelect/TxtEx2");
        mObjFillContent = Object.Find("FillContent");
        mImgFill = GetElement<UIImage>("FillContent/ImgFill");
        mTxtFillNum = GetElement<UIText>("FillContent/Num");
        mBtnSelect = GetButton("BtnSelect", () => OnItemSelect?.Invoke(this));
    }

    public void InitItem(int id)
    {
        pId = id;
        mImgInfo?.SetActive(Row.pImgInfo != "");
        mTxtEx1?.SetActive(Row.pHasTxtExtra == 1);
        mTxtEx2?.SetActive(Row.pHasTxtExtra2 == 1);
        mObjFillContent?.SetActive(Row.pHasFillContent == 1);
    }

    public void RefreshUI()
    {
        mImgTitle?.SetSprit(PATH, Row.pImgTitle);
        if (Row.pImgInfo != "") mImgInfo?.SetSprit(PATH, Row.pImgInfo);
        switch (pId)
        {
            case HolidayPanel.SignIn: Light(RCPlayerData.Instance.IsCanSign()); break;
            case HolidayPanel.OnlineAward: RefreshAward(); break;
            case HolidayPanel.Races: RefreshRaces(); break;
            default: mBtnSelect?.SetSprit(PATH, Row.pImgBtnSelect); break;
        }
    }

    void RefreshRaces()
    {
        RCPlayerData.Instance.GetHolidayTaskCurTarget(HolidayPanel.Races, out var count, out var target);
        mTxtFillNum?.SetText($"{Math.Min(count, target)}/{target}");
        mImgFill?.image?.Fill = (float)count / target;
        mTxtEx1?.SetText($"通关次数{target}次");
        Offer(CanTakePrize);
    }

    protected override void Update()
    {
        if (pId != HolidayPanel.OnlineAward) return;
        if (mIsLit != ActivityOnlineCtl.Instance.pIsGetOnLineAward) RefreshAward();
        if (!mIsLit) mTxtEx2?.SetText(pMainPanel?.pTxtAward?.GetText() ?? "");
    }

    void RefreshAward()
    {
        Offer(ActivityOnlineCtl.Instance.pIsGetOnLineAward);
        mTxtEx2?.SetActive(!mIsLit);
    }

    /// <summary>Lets the button be pressed, or not.</summary>
    void Offer(bool on)
    {
        Light(on);
        if (on) mBtnSelect?.Enable();
        else mBtnSelect?.Disable();
    }

    void Light(bool on)
    {
        mIsLit = on;
        mBtnSelect?.SetSprit(PATH, Row.pImgBtnSelect + (on ? "_r" : "_b"));
    }
}
