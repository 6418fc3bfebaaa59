namespace FiveLanes.Game;

/// <summary>Progress through the stages of the runner game, as the player's record holds it.</summary>
public sealed class PassDataHandle(PlayerData record)
{
    public int MaxPassCount => record.MaxPassCount;

    /// <summary>The newest stage that is open.</summary>
    public int curUnlockPass
    {
        get => record.curUnlockPass;
        set => record.curUnlockPass = value;
    }

    /// <summary>The stage that is chosen or being played.</summary>
    public int curGamePass
    {
        get => record.curGamePass;
        set => record.curGamePass = value;
    }

    public int LastLevelGamePass
    {
        get => record.LastLevelGamePass;
        set => record.LastLevelGamePass = value;
    }

    public Dictionary<int, int> PassInfo => record.PassInfo;
    public Dictionary<int, int> PassStar => record.PassStar;
    public Dictionary<int, int> VictoryGiftPack => record.VictoryGiftPack;
    public List<int> HighScores => record.HighScores;
    public List<int> Rank => record.Rank;

    /// <summary>
    /// Stars earned on a stage; -1 while it is locked. The newest stage has none yet, also the first one, whose state is 1 from the start.
    /// </summary>
    public int StarsOf(int stage)
    {
        var state = PassInfo.GetValueOrDefault(stage);
        return stage > curUnlockPass ? -1 : state == 1 && stage == curUnlockPass && stage < MaxPassCount ? 0 : state;
    }

    /// <summary>Whether the stage is locked.</summary>
    public bool CheckLock(int _level) => PassInfo.GetValueOrDefault(_level) < 1;

    /// <summary>Saves without telling the pages.</summary>
    public void SaveConfigData() => DataCenter.Instance.Save();
}
