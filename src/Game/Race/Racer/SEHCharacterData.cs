namespace FiveLanes.Game;

/// <summary>
/// How a vehicle drives. Speeds are units per second. Accelerations change the way of one physics step, per second: with 0.5 a
/// step gets shorter by half a unit in a second.
/// </summary>
public sealed class SEHCharacterData : ConfigDataT<SEHCharacterData>
{
    public const string fileName = "Data/XML/SEH/SEHCharacterData";

    /// <summary>Cars name it as their pCharacterId.</summary>
    public int id { get; set; }
    /// <summary>The vehicle, or 4101 for the driver who needs none.</summary>
    public string name { get; set; } = "";

    public float fMoveSpeed { get; set; }
    public float fAccSpeed { get; set; }
    /// <summary>On slow strips, after a boost, at the finish; twice as much when time is over.</summary>
    public float fSlowSpeed { get; set; }
    /// <summary>Share of the speed that a collision or a slow strip leaves.</summary>
    public float fColSlowValue { get; set; }
    public float fSideMoveSpeed { get; set; }

    // Boosts: more speed, and seconds
    /// <summary>As long as the racer is on the strip.</summary>
    public float fSpeedUpValue { get; set; }
    public float fOvertakeValue { get; set; }
    public float fOvertakeTime { get; set; }
    public float fBeginSpeedUpValue { get; set; }
    public float fBeginSpeedUpTime { get; set; }
    public float fClickSpeedUpValue { get; set; }
    public float fClickSpeedUpTime { get; set; }

    // Up and down
    /// <summary>Falls off an edge.</summary>
    public float fNaturalDownSpeed { get; set; }
    public float fJumpUpSpeed { get; set; }
    /// <summary>Slows a jump on its way up.</summary>
    public float fJumpDownSpeed { get; set; }
    public float fJumpFallSpeed { get; set; }
    /// <summary>More fall for a roll in the air.</summary>
    public float fJumpRollSpeed { get; set; }
    /// <summary>Not in use: a roll lasts until the next jump or bump.</summary>
    public float fRollTime { get; set; }

    public static SEHCharacterData? GetDicCharacterData(string _name) => dataMap.Values.FirstOrDefault(row => row.name == _name);
}
