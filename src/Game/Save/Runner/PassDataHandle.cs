namespace FiveLanes.Game;

/// <summary>Progress through the stages of the runner game.</summary>
public sealed class PassDataHandle
{
    public int MaxPassCount, curUnlockPass, curGamePass, LastLevelGamePass;
    /// <summary>Stage to state: 0 locked, 1 open, 2 and 3 cleared with so many stars.</summary>
    public Dictionary<int, int> PassInfo;
    /// <summary>Stage to the stars already paid out.</summary>
    public Dictionary<int, int> PassStar;
    /// <summary>Stage to 1 once its gifts were handed out.</summary>
    public Dictionary<int, int> VictoryGiftPack;
    public List<int> HighScores, Rank;

    public PassDataHandle()
    {
        var settings = SystemConfig.Instance;
        MaxPassCount = settings.MaxPassCount;
        curUnlockPass = settings.curUnlockPass;
        curGamePass = settings.curGamePass;
        LastLevelGamePass = settings.LastLevelGamePass;
        PassInfo = settings.PassInfo;
        PassStar = settings.PassStar;
        VictoryGiftPack = settings.VictoryGiftPack;
        HighScores = settings.HighScores;
        Rank = settings.Rank;
    }

    public void SaveConfigData()
    {
        var settings = SystemConfig.Instance;
        settings.MaxPassCount = MaxPassCount;
        settings.curUnlockPass = curUnlockPass;
        settings.curGamePass = curGamePass;
        settings.LastLevelGamePass = LastLevelGamePass;
        settings.PassInfo = PassInfo;
        settings.PassStar = PassStar;
        settings.VictoryGiftPack = VictoryGiftPack;
        settings.HighScores = HighScores;
        settings.Rank = Rank;
        SystemConfig.SaveConfig();
    }

    /// <summary>Stars earned on a stage; -1 while it is locked. The newest one has none, although the first counts as open from the start.</summary>
    public int StarsOf(int stage)
    {
        var state = PassInfo.GetValueOrDefault(stage);
        return stage > curUnlockPass ? -1 : state == 1 && stage == curUnlockPass && stage < MaxPassCount ? 0 : state;
    }

    /// <summary>Whether the stage is locked.</summary>
    public bool CheckLock(int _level) => PassInfo.GetValueOrDefault(_level) < 1;
}
