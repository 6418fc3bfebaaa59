namespace FiveLanes.Game;

// What a run of the runner game is played on, and the scripts of things that move on the roads of both games.

/// <summary>A stage; row 0 is the practice run.</summary>
public sealed class PassData : ConfigDataT<PassData>
{
    public const string fileName = "Data/XML/DLXML/DLPassData";

    public int RunRate; // speed at the start
    public string BGMusic = "";
    public int AppEnv; // backdrop before the run
    public int PositionX, PositionY; // of its button on the map
    public List<int> fallAward = [], free1Award = [], free2Award = []; // gift packs of the pickups 20111, 20112, 20113

    // Other cars on the road; times in seconds.
    public int NormalCarCount, SprintCarCount, CarSpace, CarScoreAddition;
    public float NormalCarDelta, SprintCarDelta, SprintTime, CarForwordDistance;

    public int BattleSpaceId, MapId, HangHarm, passRewards, twoStar, twoStarValue, threeStar, threeStarValue, ShowStation;
    public string star2Content = "", star3Content = "";
    public List<int> mainAward = [], selectAward = [], failureAward = [], beforePass = [], starAward = [], free3Award = [];
    public List<int> DisableTaskID = [], UseTaskID = [];
    public Dictionary<int, int> gameMode = [], dieFly = [], TaskData = [], TaskDataMax = [], TaskDataRatio = [];
}

/// <summary>What a road id stands for in a stage's list; all others are plain roads.</summary>
public enum RoadKind
{
    /// <summary>Draws some roads from the row's range.</summary>
    Random = 2,
    /// <summary>Repeats without end.</summary>
    Loop = 4,
    /// <summary>Repeats until the start is over, or until the boss is beaten.</summary>
    UntilStart = 5, UntilBoss = 6,
    /// <summary>Marks the ends of a stretch that is driven round and round; these are no roads themselves.</summary>
    CircuitStart = 7, CircuitEnd = 8,
    GasStation = 9,
    /// <summary>Draws a row from its range, and from that row's own range all roads, or some.</summary>
    Group = 10, RandomOfGroup = 11,
}

/// <summary>A road; its sections have the same id.</summary>
public sealed class MSRoadData : ConfigDataT<MSRoadData>
{
    public const string fileName = "Data/XML/MSXML/MSRoadData";

    public RoadKind TypeRoad;
    public int RandomMin, RandomMax; // road ids, both included
    public int CycleTime; // how many are drawn
    public int RoadPath; // length
    public int EndlessMaxSpeed; // of the player's car from here on; 0: as before
    public int FatherRoad, NoCarCreate, NormalCarCount, SprintCarCount, CarSpace, CarScoreAddition;
    public float NormalCarDelta, SprintCarDelta, SprintTime, CarForwordDistance;
}

public sealed class EndlessModeData : ConfigDataT<EndlessModeData>
{
    public const string fileName = "Data/XML/EndlessModeData";

    public int id;
    public string skyBox = "", backGround = "";
    public List<string> startGroup = []; // sections, one of which begins the run
    public int roadSection, count; // the other sections have the ids after roadSection; count tells how many
    public float runRate, runRateMax;

    /// <summary>Any row, or null when there is none.</summary>
    public static EndlessModeData? RandomData() => dataMap.Count == 0 ? null : dataMap.GetAt(RandomHelper.GetRandom(dataMap.Count)).Value;
}

public sealed class GameModeData : ConfigDataT<GameModeData>
{
    public const string fileName = "Data/XML/GameModeData";

    public string gameMode = "", iconName = "", des = "";
    public int propId, numShow, searchId;
}

/// <summary>A thing that moves by script; the key is the number that a road gives it.</summary>
public sealed class VarSpeedData : ConfigDataT<VarSpeedData>
{
    public const string fileName = "Data/XML/VarSpeedData";

    public int id;
    public string des = "";
    public float SenseTriggerDis, Speed; // wakes when the player is nearer than this
    public bool UseScript, UseCycle;
    public string PropScript = ""; // rows of PropScriptData, 1|2
}

public sealed class PropScriptData : ConfigDataT<PropScriptData>
{
    public const string fileName = "Data/XML/PropScriptData";

    public int id;
    public string des = "";
    public string ActionStruct = ""; // steps, kind:seconds|kind:seconds
}

/// <summary>How a monster behaves.</summary>
public sealed class MonsterParData : ConfigDataT<MonsterParData>
{
    public const string fileName = "Data/XML/MonsterParData";

    public int id;
    public string des = "";
    public string Idle_Opt = "", Attack_Opt = ""; // rows of MonsterOptData, 1|2
    public float SenseTriggerDis, Speed, MaxHp, CurHp;
    public float BeHitTime; // seconds
    public float CloseToAttackDic, CloseToAttackSpeed, KeepAwayAttackSpeed;
}

public sealed class MonsterOptData : ConfigDataT<MonsterOptData>
{
    public const string fileName = "Data/XML/MonsterOptData";

    public int id;
    public string des = "";
    public string ActionStruct = ""; // steps, kind:seconds_x*y*z
}
