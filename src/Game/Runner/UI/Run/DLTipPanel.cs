namespace FiveLanes.Game;

/// <summary>The runner game's own message and question dialog. Its caller then sets what the buttons do.</summary>
public sealed class DLTipPanel : CMTipPanel
{
    public override void OnHide()
    {
        base.OnHide();
        OnTipConfirm = OnTipCancel = null;
    }

    protected override void RefreshUI()
    {
        var (cancel, confirm) = mTipType switch
        {
            EnumDataDef.TipType.ConfirmCancle => ("取消", "好的"),
            EnumDataDef.TipType.Quit => ("退出", "继续"),
            EnumDataDef.TipType.GameInsideBackQuit => ("继续", "退出"),
            EnumDataDef.TipType.BuyCancel => ("取消", "购买"),
            _ => ("", "好的"),
        };
        Write(mBtnCancel, cancel);
        Write(mBtnConfirm, confirm);
        mBtnBuy?.SetActive(false);
        if (cancel == "") mBtnConfirm?.Object.Get<Shortcut>()?.Keys = [Key.Enter, Key.Escape];
        else mBtnConfirm?.Pays = mTipType is EnumDataDef.TipType.ConfirmCancle or EnumDataDef.TipType.BuyCancel;
    }

    static void Write(UIButton? button, string text)
    {
        button?.SetActive(text != "");
        button?.Object.Find("Text")?.Get<Label>()?.Text = text;
    }
}
