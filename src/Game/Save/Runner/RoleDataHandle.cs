namespace FiveLanes.Game;

/// <summary>Roles of the runner game.</summary>
public sealed class RoleDataHandle(PlayerData record) : DataHandle
{
    public override Dictionary<int, int> StateDic => record.RoleStateDic;
    public override Dictionary<int, int> LevelDic => record.RoleLevelDic;

    public override int curUseID
    {
        get => record.curRoleID;
        set => record.curRoleID = value;
    }

    public void LockRole(int roleID)
    {
        if (isInfo(roleID)) StateDic[roleID] = 0;
    }

    /// <summary>Back to a locked role of level 1.</summary>
    public void ReInitRole(int roleID)
    {
        if (!isInfo(roleID) || !LevelDic.ContainsKey(roleID)) return;
        StateDic[roleID] = 2;
        LevelDic[roleID] = 1;
    }

    public bool CheckRoleSkillUnlock(int roleId, int skillPos) => HasBit(roleId, skillPos);

    public bool UnlockRoleSkill(int roleId, int skillPos) => UnlockSkill(roleId, skillPos, "No Such Role!");

    /// <summary>Percent more score through the role's level.</summary>
    public int ScoreAdd(int roleId) => (int)((GetLevel(roleId) - 1) * (RoleData.dataMap.GetValueOrDefault(roleId)?.scoreAdd ?? 0));

    /// <summary>Unlocks the skills that the role's level has reached.</summary>
    public void ConfigSkillUnlock(int roleID)
    {
        if (!RoleData.dataMap.TryGetValue(roleID, out var role)) return;
        var levels = role.skillLockGrade;
        for (var skill = 1; skill <= levels.Count; skill++)
            if (GetLevel(roleID) >= levels[skill - 1]) UnlockRoleSkill(roleID, skill);
    }
}
