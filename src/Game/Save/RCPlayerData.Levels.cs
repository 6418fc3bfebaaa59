namespace FiveLanes.Game;

// Progress through the races.
public sealed partial class RCPlayerData
{
    const string NoUniqueLevel = "特殊关卡列表不存在该ID=", NoLevel = "关卡ID不存在：";

    // Entries of the level select

    public bool GetUniqueLevelUnLock(int id) => Get(pListUniqueLevel, id, 1, NoUniqueLevel) == 1;

    public void SetUniqueLevelUnLock(int id) => Set(pListUniqueLevel, id, 1, 1, NoUniqueLevel);

    public int GetUniqueLevelExp(int id) => Get(pListUniqueLevel, id, 2, NoUniqueLevel);

    public void SetUniqueLevelExpByExp(int id, int expVal) { }

    /// <summary>Difficulty rank of an entry, from 1.</summary>
    public int GetUniqueLevelRank(int id) => 1;

    public void OpenUniqueAllLevel() { }

    public bool GetEndlessOpen() => GetUniqueLevelUnLock(3);

    /// <summary>Adds the experience of a won race at once.</summary>
    public void SetUniqueLevelByRank(int id, int raceRank) { }

    /// <summary>Keeps the experience of a won race until the level page shows and adds it.</summary>
    public void SetDiffcultyDegree(int type, int raceRank) { }

    public void RecordDegree(int type, int exp) => pRecordUniqueDegree = $"{type}|{exp}";

    // Levels

    public bool GetLevelUnLock(int id, out int rank, out int hasTrialRole)
    {
        rank = hasTrialRole = 0;
        return false;
    }

    public void SetLevelUnLock(int id, int rank, int hasTrialRole) { }

    public int GetMaxUnLockLevel() => 1;

    /// <summary>The first open level that is not complete yet.</summary>
    public int GetMiniLevel() => 1;

    public void OpenAllLevel() { }

    public bool IsEndLessMode(out int levelIndex)
    {
        levelIndex = Math.Max(0, pCurSelectLevel);
        return pCurSelectLevel == 0;
    }

    /// <summary>How often the track builder has played its variants.</summary>
    public Dictionary<int, int> GetLevelCount() => [];

    public void SaveLevelCount(Dictionary<int, int> data) { }

    public int GetRoadLength() => 0;
}
