namespace FiveLanes.Game;

/// <summary>Sells helpers for the coming run.</summary>
public sealed class DLPassSelectProp : DLGoodsPanel
{
    /// <summary>The shop rows of this page.</summary>
    const int GoodsType = 6;

    const string Bars = "PropContent/PropList/";

    static readonly (string Text, int Prop)[] Shown =
    [
        ("TopBar/GoldBtn/Text", RunnerProp.Gold), ("TopBar/DiamondBtn/Text", RunnerProp.Diamond),
        ("BottomBar/MagnetBtn/Text", RunnerProp.Magnet), ("BottomBar/ShieldBtn/Text", RunnerProp.Shield),
        ("BottomBar/SprintBtn/Text", RunnerProp.Sprint), ("BottomBar/RebornBtn/Text", RunnerProp.Reborn),
    ];

    readonly List<UIText?> PropList = [];

    protected override int OrderOf(int goods) => (int)EIAPAction.SprintPackage;

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("PropContent/CloseBtn", Hide);
        foreach (var (text, _) in Shown) PropList.Add(GetElement<UIText>(Bars + text));
        GoodsSample = Object.Find(Bars + "MiddleScroll/Content/GoodsItem");
        FirstBg = Object.Find("PropContent/FirstBg");
    }

    public override void OnShow()
    {
        base.OnShow();
        BindingWatcher.Instance.Watch(BindingDataBase.ClassType.PlayeData, ShowProps);
        ShowProps(Player);
        ShowGoods(GoodsType);
    }

    public override void OnHide()
    {
        base.OnHide();
        BindingWatcher.Instance.UnWatch(BindingDataBase.ClassType.PlayeData, ShowProps);
    }

    void ShowProps(object param)
    {
        for (var i = 0; i < Shown.Length; i++) PropList[i]?.SetText(Player.GetPropNum(Shown[i].Prop));
    }
}
