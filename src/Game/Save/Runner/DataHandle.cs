namespace FiveLanes.Game;

/// <summary>
/// Owned things of one kind, as the player's record holds them. Level L of a thing is the table row id + L - 1, so a "maxlevel"
/// is the id of the last row.
/// </summary>
public abstract class DataHandle
{
    /// <summary>Bit 0 is "unlocked", bit n is "skill n unlocked".</summary>
    public abstract Dictionary<int, int> StateDic { get; }
    /// <summary>For pets: experience.</summary>
    public abstract Dictionary<int, int> LevelDic { get; }
    public abstract int curUseID { get; set; }

    public void UnlockInfo(int id)
    {
        if (LevelDic.ContainsKey(id) && isInfo(id)) StateDic[id] |= 1;
    }

    public bool CheckStateUnlock(int id) => HasBit(id, 0);

    public int GetLevel(int id) => LevelDic.GetValueOrDefault(id);

    /// <summary>The row of the present level.</summary>
    public int GetLevelDataMap(int id) => LevelDic.TryGetValue(id, out var level) ? id + level - 1 : 0;

    public int GetNextLevelDataMap(int id, int maxlevel) => LevelDic.TryGetValue(id, out var level) ? Math.Min(id + level, maxlevel) : 0;

    public int GetLevelMax(int id, int maxlevel) => LevelDic.ContainsKey(id) ? maxlevel - id + 1 : 0;

    public bool CheckLevelMax(int id, int maxlevel) => LevelDic.TryGetValue(id, out var level) && id + level - 1 >= maxlevel;

    public bool isInfo(int id) => StateDic.ContainsKey(id);

    public void UpLevel(int id, int maxlevel, int count)
    {
        if (LevelDic.TryGetValue(id, out var level)) LevelDic[id] = Math.Min(level + count, maxlevel - id + 1);
    }

    /// <summary>Saves without telling the pages.</summary>
    public void SaveConfigData() => DataCenter.Instance.Save();

    /// <summary>Levels still to gain.</summary>
    public int DiffLevel(int id, int maxlevel) => GetLevelMax(id, maxlevel) - GetLevel(id);

    protected bool HasBit(int id, int bit) => (StateDic.GetValueOrDefault(id) & 1 << bit) != 0;

    /// <summary>False when the skill is unlocked already. Bit 0 always answers true.</summary>
    protected bool UnlockSkill(int id, int skillPos, string missing)
    {
        if (!StateDic.TryGetValue(id, out var state))
        {
            Log.Error(missing);
            return false;
        }
        if (HasBit(id, skillPos) && skillPos != 0) return false;
        StateDic[id] = state | 1 << skillPos;
        return true;
    }
}
