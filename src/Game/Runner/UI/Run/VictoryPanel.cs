namespace FiveLanes.Game;

/// <summary>An older result of a stage, beside the role that ran and those that can be bought. The guide goes on from here.</summary>
public sealed class VictoryPanel : RoleChoicePanel
{
    readonly List<UIStarItem> stars = [];
    UIText? ScoreText, ValueLevel, HighScore, CoinNum;
    UIButton? NextLvBtn, CloseBtn;
    UITweenPosition? scoreBoardTween, modelBoardTween;

    static GameData Run => GameData.Instance;

    /// <summary>The stage that was won.</summary>
    public int curGamePass
    {
        get => DataCenter.Instance.PassData.curGamePass;
        set => DataCenter.Instance.PassData.curGamePass = value;
    }

    public override void OnCreate()
    {
        base.OnCreate();
        ScoreText = GetElement<UIText>("ScoreBoard/ScoreText");
        ValueLevel = GetElement<UIText>("ScoreBoard/ValueLevel");
        HighScore = GetElement<UIText>("ScoreBoard/HighScore");
        CoinNum = GetElement<UIText>("ScoreBoard/CoinNum");
        for (var i = 1; FindElement<UIStarItem>("ScoreBoard/Star" + i) is { } star; i++) stars.Add(star);
        scoreBoardTween = Object.Find("ScoreBoard")?.Get<UITweenPosition>();
        modelBoardTween = Object.Find("Role")?.Get<UITweenPosition>();
        NextLvBtn = GetButton("ScoreBoard/NextLvBtn", Hide);
        CloseBtn = GetButton("CloseBtn", () => RunnerPages.GoHome(this));
    }

    public override void OnShow()
    {
        base.OnShow();
        ScoreText?.SetText(Run.Score);
        ValueLevel?.SetText(curGamePass);
        HighScore?.SetText(DataCenter.Instance.PassData.HighScores.ElementAtOrDefault(curGamePass));
        CoinNum?.SetText(Run.GainPropCtn.GetValueOrDefault(RunnerProp.Gold));
        PlayJumpInAnimate();
        StartRoutine(PlayStarsAni());
        CheckGuideStep();
    }

    public override void OnGiftFinished()
    {
        base.OnGiftFinished();
        CheckGuideStep();
    }

    /// <summary>The guide goes on after the first stages.</summary>
    public void CheckGuideStep()
    {
        if (NextLvBtn != null && CloseBtn != null) GuideManager.Instance.GoOnAfter(curGamePass, NextLvBtn, CloseBtn);
    }

    /// <summary>Both boards slide in.</summary>
    public void PlayJumpInAnimate()
    {
        PlayTweener(scoreBoardTween);
        PlayTweener(modelBoardTween);
    }

    /// <summary>Shows a star for the finish, and one for each goal.</summary>
    public IEnumerator<Wait> PlayStarsAni()
    {
        foreach (var star in stars) star.Hide();
        yield return Wait.Tick;
        foreach (var star in stars.Take(1 + Run.goalsInneed.Count(Run.GoalReachCheck))) star.Show();
    }
}
