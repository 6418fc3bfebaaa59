namespace FiveLanes.Game;

/// <summary>Pets of the runner game and their food.</summary>
public sealed class PetDataHandle(PlayerData record) : DataHandle
{
    const string NoPet = "No Such PetID!", NoFood = "No Such Food!";

    public override Dictionary<int, int> StateDic => record.PetStateDic;
    public override Dictionary<int, int> LevelDic => record.PetExpDic;

    public override int curUseID
    {
        get => record.curPetId;
        set => record.curPetId = value;
    }

    /// <summary>Food to count.</summary>
    public Dictionary<int, int> PetFoodDic => record.PetFoodDic;

    public void UnlockPet(int petId) => UnlockInfo(petId);

    public bool CheckPetSkillUnlock(int petId, int skillPos) => HasBit(petId, skillPos);

    public bool UnlockPetSkill(int petId, int skillPos) => UnlockSkill(petId, skillPos, NoPet);

    /// <summary>Its grade, from 1, by its experience.</summary>
    public int GetGrade(int petId) => 1 + PetData.dataMap[petId].exp.Count(need => GetLevel(petId) >= need);

    public bool IsFullyGrown(int petId) => GetGrade(petId) > PetData.dataMap[petId].exp.Count;

    /// <summary>Gives experience, and the skills of the grade that the pet reaches by it.</summary>
    public void AddExp(int petId, int exp)
    {
        LevelDic[petId] = GetLevel(petId) + exp;
        foreach (var (i, grade) in PetData.dataMap[petId].skillLockGrade.Index())
            if (GetGrade(petId) >= grade) UnlockPetSkill(petId, i + 1);
    }

    /// <summary>Percent more score through the skills of the player's pet.</summary>
    public int ScoreAdd => PetData.dataMap.TryGetValue(curUseID, out var pet)
        ? pet.skill.Values.Where((_, i) => CheckPetSkillUnlock(curUseID, i + 1)).Sum() : 0;

    public bool CheckFoodEnough(int id, int num) => HasFood(id) && PetFoodDic[id] >= num;

    public void AddPetFood(int id, int num)
    {
        if (HasFood(id)) PetFoodDic[id] += num;
    }

    public bool MinusPetFood(int id, int num)
    {
        if (!CheckFoodEnough(id, num)) return false;
        PetFoodDic[id] -= num;
        return true;
    }

    /// <summary>The first four set bits of the pet's state, counted from 1 and filled up with 0; null for an unknown pet.</summary>
    public int[]? GetPetSkills(int petId)
    {
        if (!isInfo(petId))
        {
            Log.Error(NoPet);
            return null;
        }
        var skills = new int[4];
        var found = 0;
        for (var bit = 0; bit < 12 && found < skills.Length; bit++)
            if (HasBit(petId, bit)) skills[found++] = bit + 1;
        return skills;
    }

    bool HasFood(int id)
    {
        if (PetFoodDic.ContainsKey(id)) return true;
        Log.Error(NoFood);
        return false;
    }
}
