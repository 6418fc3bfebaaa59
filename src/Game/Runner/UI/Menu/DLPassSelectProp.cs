namespace FiveLanes.Game;

/// <summary>Sells helpers for the coming run.</summary>
public sealed class DLPassSelectProp : DLGoodsPanel
{
    /// <summary>The shop rows of this page.</summary>
    const int GoodsType = 6;

    const string Bars = "PropContent/PropList/";

    protected override (string Text, int Prop)[] Shown { get; } =
    [
        (Bars + "TopBar/GoldBtn/Text", RunnerProp.Gold), (Bars + "TopBar/DiamondBtn/Text", RunnerProp.Diamond),
        (Bars + "BottomBar/MagnetBtn/Text", RunnerProp.Magnet), (Bars + "BottomBar/ShieldBtn/Text", RunnerProp.Shield),
        (Bars + "BottomBar/SprintBtn/Text", RunnerProp.Sprint), (Bars + "BottomBar/RebornBtn/Text", RunnerProp.Reborn),
    ];

    protected override int OrderOf(int goods) => (int)EIAPAction.SprintPackage;

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("PropContent/CloseBtn", Hide);
        GoodsSample = Object.Find(Bars + "MiddleScroll/Content/GoodsItem");
        FirstBg = Object.Find("PropContent/FirstBg");
    }

    public override void OnShow()
    {
        base.OnShow();
        Object.Find(Bars + "TopBar")?.SetActive(!UIManager.Instance.IsShown<CommonPanel>()); // which shows the same
        ShowGoods(GoodsType);
    }
}
