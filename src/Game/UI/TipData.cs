namespace FiveLanes.Game;

public static partial class EnumDataDef
{
    public enum TipType
    {
        Confirm, Cancle, ConfirmCancle, Quit, LockRole, EndlessMode, UnAwake, Stupid, DailyHad, Congratulation, HadGet, Activity,
        GameInsideBackQuit, BuyCancel, WeChatGift,
    }
}

/// <summary>What a tip dialog shows.</summary>
public sealed class TipData(EnumDataDef.TipType type, string content, UIBoxBase? intentBox)
{
    public EnumDataDef.TipType type { get; set; } = type;
    public string Content { get; set; } = content;

    /// <summary>Path of what is shown beside the text for those who can't read it.</summary>
    public string? Picture { get; init; }

    /// <summary>What it offers costs nothing.</summary>
    public bool IsFree { get; init; }

    /// <summary>The page that the tip is about.</summary>
    public UIBoxBase? intentBox { get; set; } = intentBox;
}
