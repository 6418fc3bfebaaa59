namespace FiveLanes.Game;

/// <summary>
/// The offer to go on after a lost run, while a bar runs down. An own revive is used first; who has none gets one as a present, as
/// nothing is sold here.
/// </summary>
public sealed class DLReBornPanel : PausingPage
{
    /// <summary>Share of the bar that counts as nothing.</summary>
    const float SliderEnd = 0.02f;

    Slider? DistanceSlider;
    UIImage? BtnInfo, PropCountImg;
    UIText? PropCount;

    // Real seconds.
    float Slider_Curtime, Slider_Maxtime;

    static DLGameGlobalData Tuning => DLGameGlobalData.Instance;
    static PlayerData Player => DataCenter.Instance.PlayerData;

    public override void OnCreate()
    {
        base.OnCreate();
        DistanceSlider = Object.Find("DistanceSlider")?.Get<Slider>();
        BtnInfo = GetElement<UIImage>("PackInfo/BtnInfo");
        GetButton("PackInfo/BuyBtn", BuyAction);
        PropCountImg = GetElement<UIImage>("PackInfo/BuyBtn/PropCountImg");
        PropCount = GetElement<UIText>("PackInfo/BuyBtn/PropCountImg/PropCount");
        GetButton("CloseBtn", Close_JumpAction);
    }

    public override void OnShow()
    {
        base.OnShow();
        var free = Player.GetPropNum(RunnerProp.Reborn);
        BtnInfo?.SetActive(free < 1);
        PropCountImg?.SetActive(free > 0);
        PropCount?.SetText(free);
        DistanceSlider?.Object.SetActive(free < 1);
        Slider_Curtime = 0;
        Slider_Maxtime = Tuning.rebornUISliderTime;
    }

    protected override void Update()
    {
        Slider_Curtime += TimeManager.unscaledDeltaTime;
        var left = Math.Max(0, 1 - Slider_Curtime / Slider_Maxtime);
        if (DistanceSlider != null) DistanceSlider.Value = left;
        // Who has a revive may take all the time he needs.
        if (left < SliderEnd && Tuning.reBornToFailure == 1 && Player.GetPropNum(RunnerProp.Reborn) < 1) Close_JumpAction();
    }

    void BuyAction()
    {
        Player.MinusProp(RunnerProp.Reborn, 1);
        Hide();
        Traveller.Current?.Revive();
    }

    void Close_JumpAction()
    {
        Hide();
        Open<DLFailurePanel>();
    }
}
