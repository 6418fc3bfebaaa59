namespace FiveLanes.Game;

/// <summary>
/// The result of a run. It is counted, paid and saved in one step where the run ends, however it ends: when its result shows, or
/// else when it is left.
/// </summary>
public sealed class RunResult
{
    /// <summary>One for reaching the finish, more for the score; 0 for a run that was lost or has no finish.</summary>
    public int Stars { get; private set; }

    public bool IsHighScore { get; private set; }

    static DataCenter Data => DataCenter.Instance;

    public static RunResult Settle()
    {
        var run = GameData.Instance;
        if (run.Result != null) return run.Result;
        // Set before anything is counted: if something fails here, the run must not be paid again.
        run.Result = new();
        run.Result.Count(run);
        return run.Result;
    }

    void Count(GameData run)
    {
        using var step = Data.OneStep(); // saved at its end, also what is counted after the coins
        if (RunnerPages.IsEndless)
        {
            IsHighScore = run.Score > Data.PlayerData.curScore;
            DailyTaskManager.Instance.CountEndless(run.Way);
        }
        else
        {
            if (run.pIsWin)
            {
                Stars = CountStars(Data.PassData, run.Score);
                IsHighScore = KeepHighScore(Data.PassData, run.Score);
                TaskManager.Instance.TaskVictory();
            }
            DailyTaskManager.Instance.CountStage();
        }
        Data.PlayerData.AllAdd(RunnerProp.Gold, run.Spec_Coin);
    }

    /// <summary>Keeps them in the record of stages, where the first win opens the next stage.</summary>
    internal static int CountStars(PassDataHandle psd, int score)
    {
        var (pass, row) = (psd.curGamePass, PassData.dataMap.GetValueOrDefault(psd.curGamePass) ?? new());
        var stars = score >= row.threeStar ? 3 : score >= row.twoStar ? 2 : 1;
        psd.PassInfo[pass] = Math.Max(stars, psd.PassInfo.GetValueOrDefault(pass));
        if (pass == psd.curUnlockPass && pass < psd.MaxPassCount) psd.curUnlockPass++;
        return stars;
    }

    static bool KeepHighScore(PassDataHandle psd, int score)
    {
        if (psd.curGamePass >= psd.HighScores.Count || score <= psd.HighScores[psd.curGamePass]) return false;
        psd.HighScores[psd.curGamePass] = score;
        return true;
    }
}
