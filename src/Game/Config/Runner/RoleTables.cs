namespace FiveLanes.Game;

// Drivers, vehicles and pets of the runner game. Ids that a player can own end in 101. A flag that a row leaves out is false,
// so a driver without unLock is owned from the start.

/// <summary>How a driver is sold and trained.</summary>
public sealed class RoleData : ConfigDataT<RoleData>
{
    public const string fileName = "Data/XML/RoleData";

    public int id;
    public int costType, costValue; // item 0: not for sale
    public List<int> skillLockGrade = []; // level that unlocks each skill
    public List<int> skillList = [];
    public float scoreAdd;

    // These change nothing yet; hearts and jumps of a run stand in MSRoleData.
    public string name = "";
    public int atk, maxGrde, changerId, maxHp, jumpAttackCount, groundAtkCount, gravity;
    public float multiple, goldAdd;
    public List<int> spillGiftId = [];
    public bool unLock;
    public Dictionary<int, float> jumpCountY = [];
    public Dictionary<int, string> selfhoodSound = [];
    public Dictionary<string, string> audio = [], effect = [], uiEffectNode = [];
}

/// <summary>A driver in a run; also the robots that some turn into.</summary>
public sealed class MSRoleData : ConfigDataT<MSRoleData>
{
    public const string fileName = "Data/XML/MSXML/MSRoleData";

    public int id;
    public string name = "";
    public bool unLock; // starts locked
    public int maxHp, AddPerScore, gravity;
    public int changerId; // its robot
    public Dictionary<int, float> jumpCountY = []; // upward speed of the first, second … jump
    public Dictionary<string, string> audio = []; // by event: "attack"
    public Dictionary<string, string> effect = [], uiEffectNode = [], afterEffectNode = [];
    public int maxGrade, jumpAttackCount;
    public Dictionary<int, int> unLockMode = [];
    public List<int> spillGigtID = [];
}

public sealed class RoleLevelData : ConfigDataT<RoleLevelData>
{
    public const string fileName = "Data/XML/XCXML/RoleLevelData";

    public int id, maxID;
    public Dictionary<int, int> needCondition = [];
}

public sealed class VehicleData : ConfigDataT<VehicleData>
{
    public const string fileName = "Data/XML/XCXML/VehicleData";

    public int id, maxGrade;
    public bool unLock; // starts locked
    public Dictionary<int, int> unLockMode = [];
}

/// <summary>A level of a vehicle; the key is the vehicle's id plus the level less one.</summary>
public sealed class RoleVehicleLevelData : ConfigDataT<RoleVehicleLevelData>
{
    public const string fileName = "Data/XML/XCXML/RoleVehicleLevelData";

    public int id, MaxSpeed, MinSpeed, TotalAccTime, MaxEnergy, MinEnergy, ConsumeSecondEnergy, HP, limitHP, limitSpeed;
    public float N2OTime;
    public Dictionary<int, int> needCondition = [], FullDiamond = [];
    public Dictionary<int, float> SpecialSkills = [];
    public string infoTip = "", title = "";
}

public sealed class PetData : ConfigDataT<PetData>
{
    public const string fileName = "Data/XML/PetData";

    public int id;
    public string name = "", tips = "";
    public bool unlock; // starts locked
    public int grade; // at the start; the number of unlocked skills is the same
    public List<int> exp = []; // needed for grade 2, 3 …
    public int costType, costValue;
    public List<int> skillLockGrade = [], spillGiftId = [];
    public Dictionary<int, int> skill = [];
    public string selfhoodSound = "";
}

public sealed class PetFoodData : ConfigDataT<PetFoodData>
{
    public const string fileName = "Data/XML/PetFoodData";

    public int id, upOneGrade, expAdd, costID, costValue;
    public string name = "", tips = "";
}

public sealed class PetSkillData : ConfigDataT<PetSkillData>
{
    public const string fileName = "Data/XML/PetSkillData";

    public int id;
    public string tips = "";
}

public sealed class RoleSkill : ConfigDataT<RoleSkill>
{
    public const string fileName = "Data/XML/RoleSkill";

    public int id;
    public int cd; // seconds until it can be used again
    public int lockLevel, skillHurt;
    public string name = "", tips = "";
}
