namespace FiveLanes.Game;

/// <summary>
/// How a vehicle drives. Speeds are units per second. Accelerations change the distance of one physics step, per second: with 0.5 a
/// step gets half a unit longer or shorter within a second.
/// </summary>
public sealed class SEHCharacterData : ConfigDataT<SEHCharacterData>
{
    public const string fileName = "Data/XML/SEH/SEHCharacterData";

    public int id; // the pCharacterId of cars
    public string name = ""; // the vehicle, or 4101 for the driver who needs none

    public float fMoveSpeed, fSideMoveSpeed;
    public float fAccSpeed;
    public float fSlowSpeed; // on slow strips, after a boost, at the finish; twice as much when time is over
    public float fColSlowValue; // part of the speed that is left after a collision or on a slow strip

    // Boosts: more speed, and for how many seconds. A strip's boost lasts as long as the racer is on it
    public float fSpeedUpValue;
    public float fOvertakeValue, fOvertakeTime;
    public float fBeginSpeedUpValue, fBeginSpeedUpTime;
    public float fClickSpeedUpValue, fClickSpeedUpTime;

    // Up and down
    public float fNaturalDownSpeed; // off an edge
    public float fJumpUpSpeed;
    public float fJumpDownSpeed; // slows a jump on its way up
    public float fJumpFallSpeed;
    public float fJumpRollSpeed; // more fall for a roll in the air
    public float fRollTime; // not in use: a roll lasts until the next jump or bump

    public static SEHCharacterData? GetDicCharacterData(string _name) => dataMap.Values.FirstOrDefault(row => row.name == _name);
}
