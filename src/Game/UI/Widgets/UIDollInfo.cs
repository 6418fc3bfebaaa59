namespace FiveLanes.Game;

/// <summary>The main menu's notice of the doll game, which the platform would open; on a desktop there is none.</summary>
public sealed class UIDollInfo : UIElement
{
    UIImage? mImgComplaint;

    /// <summary>Called once with true at the next hiding.</summary>
    public Action<bool>? pHideAction;

    public override void OnCreate()
    {
        base.OnCreate();
        mImgComplaint = GetElement<UIImage>("TopRight/Layout/BtnComplaint");
        var doll = GetElement<UIButton>("TopRight/Layout/BtnDoll");
        if (doll != null) doll.NeedAnimate = false;
        foreach (var button in new[] { doll, GetElement<UIButton>("Content/CloseContent/BtnClose"), GetElement<UIButton>("Content/BtnClick") })
            button?.OnBindEventClick(_ => Hide());
    }

    public override void OnHide()
    {
        base.OnHide();
        mImgComplaint?.Hide();
        if (SystemCaller.Instance.TouShu_Ctl == 1) mImgComplaint?.Show();
        CallOnce(ref pHideAction);
    }
}
