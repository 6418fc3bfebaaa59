namespace FiveLanes.Game;

public enum CodeResult
{
    None, WaitingResult, AlreadyGotSamePrize = 11, CodeUsed, InvalidCode, InvalidGiftSN, CanGetAward = 21, AwardFetched,
}

/// <summary>Asks for an exchange code, and says when the last one was refused. Nothing leads here.</summary>
public sealed class CodeActivityPanel : UIBoxBase
{
    UIText? AExchangeTxt;
    InputField? AExchangeInputField;

    public CodeResult codeResult { get; set; }

    public override void OnCreate()
    {
        base.OnCreate();
        AExchangeTxt = GetElement<UIText>("ExchangeTxt");
        AExchangeInputField = Object.Find("InputField")?.Get<InputField>();
        GetButton("CloseBtn", Hide);
        GetButton("SureBtn", ButtonExchangeClick);
    }

    void ButtonExchangeClick()
    {
        AExchangeTxt?.SetText(AExchangeInputField?.Value ?? "");
        if (codeResult is < CodeResult.AlreadyGotSamePrize or > CodeResult.InvalidGiftSN) return;
        codeResult = CodeResult.None;
        UIManager.Instance.ShowTip(UILanguage.ExchangeError);
    }
}
