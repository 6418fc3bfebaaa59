namespace FiveLanes.Game;

/// <summary>Texts that several pages show.</summary>
public static class UILanguage
{
    public const string QuitInfo = "你真的要离开吗？", ExchangeError = "验证码有误!", LackTotem = "神秘图腾不足!";
}
