namespace FiveLanes.Game;

/// <summary>
/// The end of a run that was won: counts up the score, shows the stars that it earns, pays the coins and opens the next stage.
/// </summary>
public sealed class DLVictoryPanel : UIBoxBase
{
    /// <summary>Ticks in which the score counts up.</summary>
    const float CountTicks = 100;

    // Seconds from the opening of the page.
    const float StarsAfter = 1.8f, StarEvery = 0.4f, HighScoreAfter = 3.2f;

    readonly List<UIStarItem?> AnimStarsList = [];
    UIText? ScoreText, GoldText;
    UIImage? HighScoreImage;
    UIButton? NextBtn;
    int scoreCache;
    float scorePlus;

    public override void OnCreate()
    {
        base.OnCreate();
        for (var i = 0; i < 3; i++) AnimStarsList.Add(GetElement<UIStarItem>("Content/Stars/FullStar" + i));
        ScoreText = GetElement<UIText>("Content/Result/Banner/Score");
        GoldText = GetElement<UIText>("Content/Result/GoldPanel/Gold");
        HighScoreImage = GetElement<UIImage>("Content/Result/HighScoreImage");
        GetButton("Content/ReplayBtn", () => RunnerPages.PlayAgain(this));
        NextBtn = GetButton("Content/NextBtn", () => RunnerPages.GoHome(this));
    }

    public override void OnShow()
    {
        base.OnShow();
        UIManager.Instance.GetUIPage<DLGamePanel>()?.Hide();
        foreach (var star in AnimStarsList) star?.Hide();
        HighScoreImage?.Hide();
        (scoreCache, scorePlus) = (GameData.Instance.Score, 0);
        var stages = DataCenter.Instance.PassData;
        var isHighScore = KeepHighScore(stages);
        StartRoutine(Celebrate(CountStars(stages), isHighScore));
        TaskManager.Instance.TaskVictory();
        GoldText?.SetText(GameData.Instance.Spec_Coin);
        DataCenter.Instance.PlayerData.AllAdd(RunnerProp.Gold, GameData.Instance.Spec_Coin);
        if (NextBtn != null) GuideManager.Instance.GoOnAfter(stages.curGamePass, NextBtn, NextBtn);
    }

    public override void OnHide()
    {
        base.OnHide();
        GameData.Instance.WinStop = false;
    }

    protected override void Update()
    {
        scorePlus = Math.Min(scoreCache, scorePlus + scoreCache / CountTicks);
        ScoreText?.SetText((int)scorePlus);
    }

    /// <summary>Whoever reaches the finish has a star and may go on to the next stage.</summary>
    int CountStars(PassDataHandle psd)
    {
        var (pass, row) = (psd.curGamePass, PassData.dataMap.GetValueOrDefault(psd.curGamePass) ?? new());
        var stars = scoreCache >= row.threeStar ? 3 : scoreCache >= row.twoStar ? 2 : 1;
        psd.PassInfo[pass] = Math.Max(stars, psd.PassInfo.GetValueOrDefault(pass));
        if (pass == psd.curUnlockPass && pass < psd.MaxPassCount) psd.curUnlockPass++;
        return stars;
    }

    bool KeepHighScore(PassDataHandle psd)
    {
        if (psd.curGamePass >= psd.HighScores.Count || scoreCache <= psd.HighScores[psd.curGamePass]) return false;
        psd.HighScores[psd.curGamePass] = scoreCache;
        return true;
    }

    IEnumerator<Wait> Celebrate(int stars, bool isHighScore)
    {
        yield return Wait.Seconds(StarsAfter);
        foreach (var star in AnimStarsList.Take(stars))
        {
            star?.Show();
            yield return Wait.Seconds(StarEvery);
        }
        yield return Wait.Seconds(HighScoreAfter - StarsAfter - stars * StarEvery);
        if (isHighScore) HighScoreImage?.Show();
    }
}
