namespace FiveLanes.Game;

// The tables of the racing game. In a text, an item and its count are written id*count unless said otherwise.

public enum EGameType { None, Fruit, Race, Endless }

/// <summary>A car; the garage shows them in the order of the table.</summary>
public sealed class CMCarData : ConfigDataT<CMCarData>
{
    public const string fileName = "Data/XML/CMXML/CMCarData";

    public int id;
    public int pCharacterId; // row of SEHCharacterData: how it drives
    public int pRoleId; // comes with the car; 0 for none
    public string pCarName = "", pCarEffect = "", pImgMain = "", pImgName = "";
    public int pMinSpeedLvl, pMaxSpeedLvl, pMinAcceLvl, pMaxAcceLvl, pMinNO2Lvl, pMaxNO2Lvl, pMinDefLvl, pMaxDefLvl;
    public Dictionary<int, float> pGetSpeedVal = [], pGetAcceVal = [], pGetNO2Val = [], pGetDefVal = []; // by level
    public Dictionary<int, string> pUpCost = []; // from this level to the next
    public string pBuyCost = ""; // id:count
    public List<float> pPosCarPanel = [], pAngCarPanel = [];
    public float pCamSizeCarPanel;
}

/// <summary>A kind of race, as the level page lists them.</summary>
public sealed class CMLevelData : ConfigDataT<CMLevelData>
{
    public const string fileName = "Data/XML/CMXML/CMLevelData";

    public int id;
    public int pLevelType; // EGameType
    public string pImgLevel = "", pImgDetail = "", pImgTitle = "", pImgSelect = "";
    public List<int> pListGift = []; // gift packs offered before the race
    public int pFruitCount;
    public List<int> pPassGet = []; // coins for third place, more for second, more for first
}

/// <summary>A driver.</summary>
public sealed class CMRoleInfoData : ConfigDataT<CMRoleInfoData>
{
    public const string fileName = "Data/XML/CMXML/CMRoleInfoData";

    public int id;
    public string pName = "";
    public int pSearchId; // shop entry that counts as bought with the driver; 0 for none
    public int pCarId; // comes with the driver; 0 for none
    public int pGiftId, pCostHint, pCostType, pCostValue;
    public List<string> pAudio = [];
    public string pRaceImg = "", pVSLeft = "", pVSRaceRight = "";
    public List<float> pRaceVicPos = [], pGetRolePos = [], pVSLeftAnchors = [], pVSLeftPos = [];
}

public sealed class CMShopData : ConfigDataT<CMShopData>
{
    public const string fileName = "Data/XML/CMXML/CMShopData";

    public int id;
    public string name = "";
    public int type; // shop page, from 1
    public int spill; // 1: a present, nothing is charged
    public int costItem, costValue;
    public string artId = "", pImgGameBuy = "", baseMapId = "", costHintId = "";
    public int giftid;
    public Dictionary<int, int> getItem = [];
}

/// <summary>A day of the sign-in: 1 to 7 in the first week, 11 to 17 in every week after.</summary>
public sealed class CMSignData : ConfigDataT<CMSignData>
{
    public const string fileName = "Data/XML/CMXML/CMSignData";

    public int id;
    public string pArtId = "", pDay = "", pPropNum = "";
    public Dictionary<int, int> pGetItem = [];
    public int pTip;
    public string pTipArt = "", pTipDetail = "";
}

/// <summary>A daily task.</summary>
public sealed class CMTaskData : ConfigDataT<CMTaskData>
{
    public const string fileName = "Data/XML/CMXML/CMTaskData";

    public int id;
    public int pCollectType; // the daily counter that measures it; 0 for none
    public string pPicture = "";
    public string pContent = "";
    public int pLevelType; // where its button leads: 0 the endless race, 1 the races, 10 the garage
    public int pSpecific;
    public Dictionary<int, string> pTargetNum = []; // possible targets and what each pays, items joined by hyphens
}

/// <summary>A task of the endless race.</summary>
public sealed class CMEndlessTaskData : ConfigDataT<CMEndlessTaskData>
{
    public const string fileName = "Data/XML/CMXML/CMEndlessTaskData";

    public int id;
    public string pContent = "", pPicture = "Image/Common/icon_tasks";
    public Dictionary<int, string> pTargetNum = []; // targets and what each pays
}

public sealed class CMFreeToyData : ConfigDataT<CMFreeToyData>
{
    public const string fileName = "Data/XML/CMXML/CMFreeToyData";

    public int id;
    public string pArt = "", pContent = "", pTimeContent = "";
    public int pPush; // offered after this one; 0 for none
}

/// <summary>A head that the player can choose for the leaderboard.</summary>
public sealed class CMRankEditorData : ConfigDataT<CMRankEditorData>
{
    public const string fileName = "Data/XML/CMXML/CMRankEditorData";

    public int id;
    public string pImgBG = "", pImgHead = "";
    public int pRoleId; // must be unlocked for it
}

/// <summary>A rival on the leaderboard.</summary>
public sealed class CMRankInfoData : ConfigDataT<CMRankInfoData>
{
    public const string fileName = "Data/XML/CMXML/CMRankInfoData";

    public int id;
    public string pImgHead = "", pName = "";
}
