namespace FiveLanes.Game;

/// <summary>Counts something of the run; the mark "Flag" tells that a goal is reached.</summary>
public abstract class CountBar : UIImage
{
    protected UIText? GameText { get; private set; }
    protected UIImageDot? GameFlag { get; private set; }

    protected int xcurScore { get; private set; }
    protected int targetMaxScore { get; private set; }

    public override void OnCreate()
    {
        base.OnCreate();
        GameText = GetElement<UIText>("ScoreTxt");
        GameFlag = GetElement<UIImageDot>("Flag");
    }

    /// <param name="LevelMode">A row of <see cref="GameModeData"/>.</param>
    public virtual void ShowInfo(int LevelMode, int MaxScore)
    {
        targetMaxScore = MaxScore;
        TextInfoRefresh();
    }

    /// <summary>Called by the page when something may have changed.</summary>
    public void UpdateShowInfo()
    {
        var score = ReadScore();
        if (score == xcurScore) return;
        xcurScore = score;
        TextInfoRefresh();
    }

    protected abstract int ReadScore();
    public abstract void TextInfoRefresh();
}

/// <summary>A goal of the stage, as a count or as done or not.</summary>
public sealed class GameBarElement : CountBar
{
    // Goals that count something, by their rows in GameModeData; the props of these four are counted one by one.
    static readonly int[] PropGoals = [1002, 1003, 1013, 1015];
    const int Monsters = 1004, Obstacles = 1008, Balloons = 1014;

    UIImage? GameInfoOne;
    int curLevelModel, BarGoalContext;
    bool numShowFlag, GameHookFlag;

    public override void OnCreate()
    {
        base.OnCreate();
        GameInfoOne = GetElement<UIImage>("GameInfo1");
    }

    public override void ShowInfo(int LevelMode, int MaxScore)
    {
        var goal = GameModeData.dataMap[LevelMode];
        (curLevelModel, BarGoalContext, numShowFlag) = (LevelMode, goal.propId, goal.numShow == 1);
        GameInfoOne?.SetSprit("Image/GamePanelSprites/{0}", goal.iconName);
        GameText?.SetActive(numShowFlag);
        base.ShowInfo(LevelMode, MaxScore);
    }

    public override void TextInfoRefresh()
    {
        if (!numShowFlag) return;
        GameText?.SetText($"<color=orange>{xcurScore}/</color><color=yellow>{targetMaxScore}</color>");
        if (GameHookFlag || xcurScore < targetMaxScore) return;
        GameHookFlag = true;
        GameData.Instance.ReachGoal(curLevelModel);
        GameFlag?.ShowAndHide(true);
    }

    protected override int ReadScore() => Mode_handle(curLevelModel, BarGoalContext);

    /// <summary>Progress of a goal; for one without a prop only 0 or 1.</summary>
    public static int Mode_handle(int goalId, int contenId)
    {
        var run = GameData.Instance;
        if (contenId == 0) return run.GoalReachCheck(goalId) ? 1 : 0;
        if (PropGoals.Contains(goalId)) return run.GainPropCtn.GetValueOrDefault(contenId);
        return goalId switch { Monsters => run.KillMasterNum, Obstacles => run.KillObstacle, Balloons => run.BalloonNum, _ => 0 };
    }
}

/// <summary>Counts the monsters of the battle space.</summary>
public sealed class BattleBarElement : CountBar
{
    public override void ShowInfo(int LevelMode, int MaxScore)
    {
        GameFlag?.SetActive(false);
        base.ShowInfo(LevelMode, MaxScore);
    }

    protected override int ReadScore() => GameData.Instance.BattleSpaceKillMasterNum;
    public override void TextInfoRefresh() => GameText?.SetText($"<color=orange>{xcurScore}</color>");
}
