namespace FiveLanes.Game;

// Goals and rewards by day. Reward maps hold item ids and counts; where one thing is shown or given, it is the first.

/// <summary>A mission of the endless run.</summary>
public sealed class MissionNoEndData : ConfigDataT<MissionNoEndData>
{
    public const string fileName = "Data/XML/MissionNoEndData";

    public int id, order, missionIcon;
    public int rewardType, rewardValue; // item and count
    public int missionTypeId, parameter;
    public string missionContent = "";
}

/// <summary>Rewards by days played.</summary>
public sealed class FirstActivityData : ConfigDataT<FirstActivityData>
{
    public const string fileName = "Data/XML/FirstActivityData";

    public int id, Time;
    public int ActivityTimeID; // key of its state in the player's record
    public Dictionary<int, int> Reward = [];
    public string Tip = "";
}

/// <summary>Rewards by time played.</summary>
public sealed class FifthActivityData : ConfigDataT<FifthActivityData>
{
    public const string fileName = "Data/XML/FifthActivityData";

    public int id, Time;
    public int ActivityTimeID; // key of its state in the player's record
    public Dictionary<int, int> Reward = [];
    public string Tip = "";
}

/// <summary>Slots of the turntable, from 1.</summary>
public sealed class SecondActivityData : ConfigDataT<SecondActivityData>
{
    public const string fileName = "Data/XML/SecondActivityData";

    public int id;
    public Dictionary<int, int> Reward = [];
}

/// <summary>Fields of the cube board, from 1.</summary>
public sealed class ThirdActivityData : ConfigDataT<ThirdActivityData>
{
    public const string fileName = "Data/XML/ThirdActivityData";

    public int id;
    public Dictionary<int, int> Reward = [];
}

/// <summary>Sign-in of the runner game, days 1 to 7.</summary>
public sealed class SDaysData : ConfigDataT<SDaysData>
{
    public const string fileName = "Data/XML/7DaysData";

    public int id;
    public Dictionary<int, int> reward = [];
    public string tips = "";
}

/// <summary>Entries of the racing game's holiday page.</summary>
public sealed class HolidayData : ConfigDataT<HolidayData>
{
    public const string fileName = "Data/XML/CMXML/HolidayData";

    public int id;
    public string pImgTitle = "", pImgInfo = "", pImgBtnSelect = "";
    public int pHasTxtExtra, pHasTxtExtra2, pHasFillContent; // 1: shown
}

public sealed class DailyTaskData : ConfigDataT<DailyTaskData>
{
    public const string fileName = "Data/XML/XCXML/DailyTaskData";

    public int id, taskType, TaskCanUse, CompleteCount, ProgramType;
    public string TaskIcon = "", Taskname = "";
    public Dictionary<int, int> AwardProp = [], IgnorePrice = [];
}

public sealed class MSTaskData : ConfigDataT<MSTaskData>
{
    public const string fileName = "Data/XML/MSXML/MSTaskData";

    public int id, TaskCanUse;
    public string name = "", TaskTip = "", TaskDetail = "", Picture = "";
}

/// <summary>A task of the runner's endless run and how far it has come.</summary>
public record struct EndlessTaskData(EnumDataDef.EndlessTaskType typeId, int count);

public static partial class EnumDataDef
{
    public enum EndlessTaskType
    {
        MonsterKill = 1, Jump, DoubleJump, MagnetCnt, GrowBigCnt, SprintCnt, ObDestroy, Bouns, BalloonGain, Distance, GoldenStar, SilverStar, CopperStar, Score,
    }
}
