namespace FiveLanes.Game;

/// <summary>An older result of a stage, beside the role that ran and those that can be bought. The guide goes on from here.</summary>
public sealed class VictoryPanel : RoleChoicePanel
{
    readonly List<UIStarItem> stars = [];
    UIText? ScoreText, ValueLevel, HighScore, CoinNum;
    UIButton? NextLvBtn, CloseBtn;

    static GameData Run => GameData.Instance;

    public override void OnCreate()
    {
        base.OnCreate();
        ScoreText = GetElement<UIText>("ScoreBoard/ScoreText");
        ValueLevel = GetElement<UIText>("ScoreBoard/ValueLevel");
        HighScore = GetElement<UIText>("ScoreBoard/HighScore");
        CoinNum = GetElement<UIText>("ScoreBoard/CoinNum");
        for (var i = 1; FindElement<UIStarItem>("ScoreBoard/Star" + i) is { } star; i++) stars.Add(star);
        NextLvBtn = GetButton("ScoreBoard/NextLvBtn", Hide);
        CloseBtn = GetButton("CloseBtn", () => RunnerPages.GoHome(this));
    }

    public override void OnShow()
    {
        base.OnShow();
        var (record, stage) = (DataCenter.Instance.PassData, DataCenter.Instance.PassData.curGamePass);
        ScoreText?.SetText(GameData.Instance.Score);
        ValueLevel?.SetText(stage);
        HighScore?.SetText(record.HighScores.ElementAtOrDefault(stage));
        CoinNum?.SetText(Run.GainPropCtn.GetValueOrDefault(RunnerProp.Gold));
        StartRoutine(PlayStarsAni());
        if (NextLvBtn != null && CloseBtn != null) GuideManager.Instance.GoOnAfter(stage, NextLvBtn, CloseBtn);
    }

    /// <summary>One for the finish, and one for each goal.</summary>
    IEnumerator<Wait> PlayStarsAni()
    {
        foreach (var star in stars) star.Hide();
        yield return Wait.Tick;
        foreach (var star in stars.Take(1 + Run.goalsInneed.Count(Run.GoalReachCheck))) star.Show();
    }
}
