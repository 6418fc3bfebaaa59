namespace FiveLanes.Game;

// Tables that don't ship: each is empty until a file lies at its path. A table that gets one moves to those of its kind.

// The racing game

public sealed class CarOptData : ConfigDataT<CarOptData>
{
    public const string fileName = "Data/XML/CarOptData";

    public int id;
    public string des = "";
}

public sealed class CarParData : ConfigDataT<CarParData>
{
    public const string fileName = "Data/XML/CarParData";

    public int id;
    public string des = "";
}

// The runner game

public sealed class RoleAttrData : ConfigDataT<RoleAttrData>
{
    public const string fileName = "Data/XML/RoleAttrData";

    public int id, initialHp, atk, costID, costValue;
    public string name = "";
    public float goldAdd, scoreAdd;
}

public sealed class RoleChoosePanelData : ConfigDataT<RoleChoosePanelData>
{
    public const string fileName = "Data/XML/XCXML/RoleChoosePanelData";

    public int id, propID, hideBtn, infoStyle, infoLevel, showInfo, canChoose;
    public string content = "", title = "", BG = "";
}

public sealed class HeadData : ConfigDataT<HeadData>
{
    public const string fileName = "Data/XML/XCXML/HeadData";

    public int id, roleID;
    public string headIcon = "", headIconLock = "";
}

public sealed class NameData : ConfigDataT<NameData>
{
    public const string fileName = "Data/XML/XCXML/NameData";

    public int id;
    public string name = "";
}

public sealed class RoleVehicleAssData : ConfigDataT<RoleVehicleAssData>
{
    public const string fileName = "Data/XML/XCXML/RoleVehicleAssData";

    public int id, VehiclesCanUse;
    public List<int> AvailableVehicles = [], AvailableRoles = [];
}

public sealed class MSHostCarData : ConfigDataT<MSHostCarData>
{
    public const string fileName = "Data/XML/MSXML/MSHostCarData";

    public int MaxSpeed, MinSpeed, TotalAccTime, MaxEnergy, MinEnergy, ConsumeSecondEnergy;
}

public sealed class MSObCarData : ConfigDataT<MSObCarData>
{
    public const string fileName = "Data/XML/MSXML/MSObCarData";

    public int MaxSpeed, MinSpeed, TotalAccTime, GetScore;
}

public sealed class XCSelectLevelData : ConfigDataT<XCSelectLevelData>
{
    public const string fileName = "Data/XML/XCXML/XCSelectLevelData";

    public int id, level, mode, showStar;
    public string baseMapId = "", giftTitleId = "";
}

/// <summary>Ranks by score.</summary>
public sealed class SegmentData : ConfigDataT<SegmentData>
{
    public const string fileName = "Data/XML/XCXML/SegmentData";

    public int id, minScore, maxScore, minRange, maxRange;
    public string SegIcon = "";
}

public sealed class XCSegPosData : ConfigDataT<XCSegPosData>
{
    public const string fileName = "Data/XML/XCXML/XCSegPosData";

    public int id;
    public float positionX, positionY;
}

public sealed class GuideData : ConfigDataT<GuideData>
{
    public const string fileName = "Data/XML/XCXML/XCGuideData";

    public int id;
    public float startTime, lastTime;
}

public sealed class GameAtkVerifyData : ConfigDataT<GameAtkVerifyData>
{
    public const string fileName = "Data/XML/AttackVerifyData";

    public int id;
    public float boxSizeX, boxSizeY, boxSizeZ, boxPosX, boxPosY, boxPosZ, time;
    public string animMethodName = "";
}

/// <summary>A row of the same table for <see cref="XMLUtil.SavePublicXMLList"/>: there, columns end with their type.</summary>
public sealed class AttackVerifyData
{
    public int _id;
    public float boxSizeX_f, boxSizeY_f, boxSizeZ_f, boxPosX_f, boxPosY_f, boxPosZ_f, time_f;
    public string animMethodName_s = "";
}

/// <summary>Rivals of the endless run.</summary>
public sealed class RankingData : ConfigDataT<RankingData>
{
    public const string fileName = "Data/XML/XCXML/RankingData";

    public int id, baseScore, ranking, upMinScore, upMaxScore, upMul;
    public string name = "", headIcon = "";
}

public sealed class GameBuyData : ConfigDataT<GameBuyData>
{
    public const string fileName = "Data/XML/XCXML/XCGameBuyData";

    public int id, type, costItem, costValue, giftid, costItemValue, itemID;
    public bool spill;
    public string artId = "";
    public Dictionary<int, int> getItem = [];
    public List<int> showGetItem = [];
}

public sealed class GiftPackData : ConfigDataT<GiftPackData>
{
    public const string fileName = "Data/XML/XCXML/XCGiftPackData";

    public int id, giftPackID;
    public List<int> giftPackListID = [];
}

public sealed class GambingCoinData : ConfigDataT<GambingCoinData>
{
    public const string fileName = "Data/XML/Gambling/GambingCoinData";

    public int id;
    public string getAmount = "", freeAmount = "", pay = "", artId = "";
    public Dictionary<int, int> getItem = [];
}

public sealed class ScratchTicketAwardCfg : ConfigDataT<ScratchTicketAwardCfg>
{
    public const string fileName = "Data/XML/Gambling/ScratchTicketAward";

    public int id;
    public string iconPath = "";
}

public sealed class ScratchTicketContentCfg : ConfigDataT<ScratchTicketContentCfg>
{
    public const string fileName = "Data/XML/Gambling/ScratchTicketContent";

    public int id;
    public string iconPath = "";
}

public sealed class ScratchTicketLuckyDuckCfg : ConfigDataT<ScratchTicketLuckyDuckCfg>
{
    public const string fileName = "Data/XML/Gambling/ScratchTicketLuckyDuck";

    public int id;
    public string iconPath = "";
}

public sealed class XCRouletteData : ConfigDataT<XCRouletteData>
{
    public const string fileName = "Data/XML/XCXML/XCRouletteData";

    public string des = "", propId = "", propNum = "";
    public int type, propServerId;
    public Dictionary<int, int> getItem = [];
}

public sealed class DLCardData : ConfigDataT<DLCardData>
{
    public const string fileName = "Data/XML/DLXML/DLCardData";

    public int id, type;
    public string nameImage = "", explanation = "", soundId = "";
}

public sealed class DayMissionData : ConfigDataT<DayMissionData>
{
    public const string fileName = "Data/XML/MissionDayData";

    public int id, parameter, jumpUI;
    public string missionIcon = "", missionContent = "";
    public Dictionary<int, int> reward = [];
}

public sealed class GrowMissionData : ConfigDataT<GrowMissionData>
{
    public const string fileName = "Data/XML/MissionGrowData";

    public int id, parameter, jumpUI;
    public string missionIcon = "", missionContent = "";
    public Dictionary<int, int> reward = [];
}

public sealed class RecordMissionData : ConfigDataT<RecordMissionData>
{
    public const string fileName = "Data/XML/MissionRecordData";

    public int id, parameter, forntId, backId, jumpUI;
    public string missionIcon = "", missionContent = "";
    public Dictionary<int, int> reward = [];
}

public sealed class TaskTypeData : ConfigDataT<TaskTypeData>
{
    public const string fileName = "Data/XML/XCXML/TaskTypeData";

    public int id, TaskCanUse, TaskTypeUse, TaskRangeMin, TaskRangeMax;
    public List<int> exclude = [];
}

public sealed class GrowingData : ConfigDataT<GrowingData>
{
    public const string fileName = "Data/XML/XCXML/GrowingData";

    public int id, nextLevel, scorePer;
    public List<int> taskIdNeedList = [];
}

public sealed class LoginData : ConfigDataT<LoginData>
{
    public const string fileName = "Data/LoginData";

    public int days, energy, exp, gold, soldItemCost, soldItemName;
    public List<int> level = [];
    public Dictionary<int, int> items1 = [], items2 = [], items3 = [], items4 = [], extra_items = [], soldItem = [];
}

public sealed class DiamondAwardData : ConfigDataT<DiamondAwardData>
{
    public const string fileName = "Data/XML/DiamondAwardData";

    public int id, gapTime, gainType, gainValue, unlockLevel;
}

public sealed class NoendMissionType : ConfigDataT<NoendMissionType>
{
    public const string fileName = "Data/XML/NoendMissionType";

    public int id, missionIcon;
}

public sealed class FloatStone : ConfigDataT<FloatStone>
{
    public const string fileName = "Data/XML/FloatStone";

    public int PositionX, PositionY;
}

/// <summary>How a model's frames make up its animations.</summary>
public sealed class ModelAnimationData : ConfigDataT<ModelAnimationData>
{
    public const string fileName = "Data/XML/ModelAnimationData";

    public int id;
    public string ModelId = "", ModelName = "", AnimationName = "", GetCallBack = "";
    public int FirstFrame, LastFrame;
    public bool Loop, LockRotation, LockY, LockXZ;
}
