namespace FiveLanes.Game;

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
