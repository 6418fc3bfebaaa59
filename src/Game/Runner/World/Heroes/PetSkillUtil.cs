namespace FiveLanes.Game;

/// <summary>Skills of pets. Each brings more score.</summary>
public static class PetSkillNameDef
{
    public const int SKILL_1 = 52001, SKILL_2 = 52002, SKILL_4 = 52004, SKILL_5 = 52005, SKILL_6 = 52006, SKILL_7 = 52007, SKILL_9 = 52009,
        SKILL_10 = 52010, SKILL_11 = 52011, SKILL_12 = 52012;
}

public static class PetSkillUtil
{
    /// <summary>Whether the player's pet has learnt it.</summary>
    public static bool IsHasSkill(int skillId)
    {
        var pets = DataCenter.Instance.PetDataHandle;
        return PetData.dataMap.TryGetValue(pets.curUseID, out var pet) && pet.skill.ContainsKey(skillId)
            && pets.CheckPetSkillUnlock(pet.id, 1 + pet.skill.Keys.ToList().IndexOf(skillId));
    }
}
