namespace FiveLanes.Game;

// Progress through the races.
public sealed partial class RCPlayerData
{
    const string NoUniqueLevel = "特殊关卡列表不存在该ID=", NoLevel = "关卡ID不存在：";

    // Entries of the level select. The kinds of races, EGameType, are numbered differently.

    public const int ChampionshipEntry = 1, FruitEntry = 2, EndlessEntry = 3;

    public bool GetUniqueLevelUnLock(int id) => Get(pListUniqueLevel, id, 1, NoUniqueLevel) == 1;

    public void SetUniqueLevelUnLock(int id) => Set(pListUniqueLevel, id, 1, 1, NoUniqueLevel);

    public int GetUniqueLevelExp(int id) => Get(pListUniqueLevel, id, 2, NoUniqueLevel);

    public void SetUniqueLevelExpByExp(int id, int expVal) => Set(pListUniqueLevel, id, 2, Get(pListUniqueLevel, id, 2) + expVal, NoUniqueLevel);

    /// <summary>Difficulty rank of an entry: 1 for a newcomer up to the number of thresholds.</summary>
    public int GetUniqueLevelRank(int id)
    {
        var experience = GetUniqueLevelExp(id);
        var ranks = GlobalInitValue.pLevelRankNeedExp;
        return Math.Min(1 + ranks.Count(need => experience >= need), ranks.Count);
    }

    /// <summary>Opens every entry with full experience.</summary>
    public void OpenUniqueAllLevel()
    {
        for (var i = 0; i < pListUniqueLevel.Count; i++)
            pListUniqueLevel[i] = $"{Entry.Number(pListUniqueLevel[i], 0)}|1|{GlobalInitValue.pLevelRankNeedExp[^1]}";
    }

    public bool GetEndlessOpen() => GetUniqueLevelUnLock(EndlessEntry);

    /// <summary>Adds the experience of a won race at once.</summary>
    /// <param name="id">The entry; 0 does nothing.</param>
    public void SetUniqueLevelByRank(int id, int raceRank)
    {
        if (id != 0 && WonExperience(raceRank) is { } experience) SetUniqueLevelExpByExp(id, experience);
    }

    /// <summary>Keeps the experience of a won race until the level page shows and adds it.</summary>
    /// <param name="type">The entry; 0 does nothing.</param>
    public void SetDiffcultyDegree(int type, int raceRank)
    {
        if (type == 0 || WonExperience(raceRank) is not { } experience) return;
        Log.Info("经验值=" + experience);
        RecordDegree(type, experience);
    }

    public void RecordDegree(int type, int exp) => pRecordUniqueDegree = $"{type}|{exp}";

    /// <summary>Experience for the difficulty of the last race; null, and a report, when there is none.</summary>
    static int? WonExperience(int raceRank)
    {
        var awards = GlobalInitValue.pWinLevelExp;
        var difficulty = ActivityOnlineCtl.Instance.pLevelDiffculty;
        if (raceRank >= 0 && difficulty >= 0 && difficulty < awards.Count) return awards[difficulty];
        Log.Error($"等级不符合规则，应在0~{awards.Count}之间");
        return null;
    }

    // Levels

    const int CompleteRank = 3;

    public bool GetLevelUnLock(int id, out int rank, out int hasTrialRole)
    {
        rank = Get(pListLevel, id, 2);
        hasTrialRole = Get(pListLevel, id, 3);
        return Get(pListLevel, id, 1, NoLevel) == 1;
    }

    public void SetLevelUnLock(int id, int rank, int hasTrialRole)
    {
        var place = Entry.Find(pListLevel, id);
        if (place < 0) Log.Error(NoLevel + id);
        else pListLevel[place] = $"{id}|1|{rank}|{hasTrialRole}";
    }

    public int GetMaxUnLockLevel() =>
        pListLevel.Find(level => Entry.Number(level, 1) == 0) is { } locked ? Entry.Number(locked, 0) - 1 : ActivityOnlineCtl.Instance.pMaxLevel;

    /// <summary>The first open level that is not complete yet.</summary>
    public int GetMiniLevel() =>
        pListLevel.Find(level => Entry.Number(level, 1) == 1 && Entry.Number(level, 2) != CompleteRank) is { } next ? Entry.Number(next, 0) : 1;

    public void OpenAllLevel()
    {
        foreach (var id in pListLevel.Select(level => Entry.Number(level, 0)).ToList()) SetLevelUnLock(id, 0, 0);
    }

    public bool IsEndLessMode(out int levelIndex)
    {
        levelIndex = Math.Max(0, pCurSelectLevel);
        return pCurSelectLevel == 0;
    }

    /// <summary>How often the track builder has played its variants.</summary>
    public Dictionary<int, int> GetLevelCount() =>
        pLevelOrderCount.Where(count => count.Count(c => c == '|') == 1).ToDictionary(count => Entry.Number(count, 0), count => Entry.Number(count, 1));

    public void SaveLevelCount(Dictionary<int, int> data) => pLevelOrderCount = [.. data.Select(count => $"{count.Key}|{count.Value}")];

    /// <summary>Metres of the present race.</summary>
    public int GetRoadLength()
    {
        var length = SceneSectionManager.Instance?.GetLevelLength() ?? 0;
        if (length < 1) Log.Error("道路长度必须大于0");
        return length;
    }
}
