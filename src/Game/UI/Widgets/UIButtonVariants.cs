namespace FiveLanes.Game;

/// <summary>Shows an icon, or a currency with an amount.</summary>
public sealed class UIButtonCost : UIButton
{
    UIImage? Img, CostType;
    UIText? CostValue;

    public override void OnCreate()
    {
        base.OnCreate();
        Img = GetElement<UIImage>("Img");
        CostType = GetElement<UIImage>("CostType");
        CostValue = GetElement<UIText>("CostValue");
    }

    public void InfoReset()
    {
        Img?.SetActive(false);
        CostType?.SetActive(false);
        CostValue?.SetActive(false);
    }

    /// <param name="_type">Path of the currency's picture.</param>
    public void SetInfo(string _type, int _value)
    {
        Img?.SetActive(false);
        CostValue?.SetTextWithActive(_value);
        CostType?.SetSpritWithActive(_type);
    }

    public void SetImgSprit(string ImgPath)
    {
        CostType?.SetActive(false);
        CostValue?.SetActive(false);
        Img?.SetSpritWithActive(ImgPath);
    }
}

public enum UIButtonDotMode { Using = 1, Get, Stronger }

/// <summary>An icon on a yellow ground when there is something to get, else on a blue one.</summary>
public sealed class UIButtonDot : UIButton
{
    Picture? ImgSpirte;

    public UIButtonDotMode ButtonMode { get; private set; }

    public override void OnCreate()
    {
        base.OnCreate();
        if (Object.Find("Img") is not { } child) { Log.Error("UIImageDot Havn't Img Name"); return; }
        ImgSpirte = child.Get<Picture>();
        if (ImgSpirte == null) Log.Error("UIImageDot Havn't Image Component");
    }

    /// <summary>A missing picture leaves the old icon.</summary>
    public void Refresh(string str_path, UIButtonDotMode mode)
    {
        ButtonMode = mode;
        if (ImgSpirte != null && Load(str_path) is { } icon) ImgSpirte.Override = icon;
        if (image != null)
            image.Override = Load(mode == UIButtonDotMode.Get ? "Image/CommonIcon/btnBgYellow" : "Image/CommonIcon/btnBgBlue");
    }
}

public sealed class UIButtonImg : UIButton
{
    UIImage? Img;

    public override void OnCreate()
    {
        base.OnCreate();
        Img = GetElement<UIImage>("Img");
    }

    public void ShowAndHide(bool flag) => Img?.SetActive(flag);
}

/// <summary>Two states, shown by the children "On" and "Off".</summary>
public sealed class UIButtonToggleDot : UIButton
{
    SceneObject? ImgOnTf, ImgOffTf;

    public bool OnEnableFlag { get; set; }

    public override void OnCreate()
    {
        base.OnCreate();
        ImgOnTf = Object.Find("On");
        ImgOffTf = Object.Find("Off");
        if (ImgOnTf == null || ImgOffTf == null) Log.Error("UIButtonToggleDot Havn't ImgOn And ImgOff Name");
    }

    public bool RefreshToggle(bool flag)
    {
        if (ImgOnTf != null && ImgOffTf != null)
        {
            ImgOnTf.SetActive(flag);
            ImgOffTf.SetActive(!flag);
        }
        return OnEnableFlag = flag;
    }

    public bool ToggleClick() => RefreshToggle(!OnEnableFlag);
}

/// <summary>Calls back again and again while it is held.</summary>
public sealed class UIRepeatButton : UIButton
{
    const float mRepeatTimeInterval = 0.5f; // seconds of game time

    Action<SceneObject>? mOnPress;
    float? mPressTime;

    public void OnBindEventPress(Action<SceneObject>? onPress) => mOnPress = onPress;
    public override void OnButtonDown() => mPressTime = TimeManager.time;
    public override void OnButtonUp() => mPressTime = null;

    /// <summary>Hidden under the finger it hears of no release.</summary>
    protected override void OnDisabled() => mPressTime = null;

    protected override void Update()
    {
        if (!(TimeManager.time - mPressTime >= mRepeatTimeInterval)) return;
        mOnPress?.Invoke(Object);
        mPressTime = TimeManager.time;
    }
}

public enum EEffectBtnShowType { Normal, OneMore, Double, Appointment }

/// <summary>Shows one of four grounds.</summary>
public sealed class UIEffectButton : UIButton
{
    public void ShowButton(EEffectBtnShowType type)
    {
        foreach (var each in Enum.GetValues<EEffectBtnShowType>()) Object.Find($"BG/{each}")?.SetActive(each == type);
    }
}
