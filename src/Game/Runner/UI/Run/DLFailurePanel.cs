namespace FiveLanes.Game;

/// <summary>The end of a run that was lost. The player keeps its coins. An endless run always ends here, and is praised.</summary>
public sealed class DLFailurePanel : PausingPage
{
    const int HelperGift = 210;

    UIImage? Title, HighScoreImage;
    UIText? ScoreText, GoldText;

    public override void OnCreate()
    {
        base.OnCreate();
        Title = GetElement<UIImage>("Title");
        ScoreText = GetElement<UIText>("Result/Banner/Score");
        GoldText = GetElement<UIText>("Result/GoldPanel/Gold");
        HighScoreImage = GetElement<UIImage>("Result/HighScoreImage");
        GetButton("BtnList/BackBtn", () => RunnerPages.GoHome(this));
        GetButton("BtnList/AgainBtn", () => RunnerPages.PlayAgain(this));
        GetButton("BtnList/PowerUps", ShopForHelpers);
    }

    public override void OnShow()
    {
        base.OnShow();
        UIManager.Instance.GetUIPage<DLGamePanel>()?.Hide();
        var result = RunResult.Settle();
        ScoreText?.SetText(GameData.Instance.Score);
        GoldText?.SetText(GameData.Instance.Spec_Coin);
        HighScoreImage?.SetActive(result.IsHighScore);
        Title?.SetSpritWithActive(RunnerPages.IsEndless ? "Image/DLPerfectUI/Perfect_2" : "Image/CM/CMVictoryPanel/fail");
        string[] sounds = RunnerPages.IsEndless ? [AudioNameDef.huojiang] : [AudioNameDef.UI_lose, AudioNameDef.shibai];
        foreach (var sound in sounds) RunnerPages.PlaySound(sound);
    }

    /// <summary>Opens the shop of helpers for the next try. The publishing edition first has a present, once a day.</summary>
    void ShopForHelpers()
    {
        if (SystemCaller.Instance.PublishMentGame != 1 || !RunnerPurse.OpenGift(HelperGift)) RunnerPages.GoHome(this, typeof(DLPassSelectProp));
    }
}
