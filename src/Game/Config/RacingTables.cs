namespace FiveLanes.Game;

// The racing game's tables. In a text, an item is written id*count unless said otherwise.

public enum EGameType { None, Fruit, Race, Endless }

/// <summary>A car; the table's order is the garage's.</summary>
public sealed class CMCarData : ConfigDataT<CMCarData>
{
    public const string fileName = "Data/XML/CMXML/CMCarData";

    public int id { get; set; }
    public string pImgMain { get; set; } = "";
    /// <summary>Row of SEHCharacterData that the car drives by.</summary>
    public int pCharacterId { get; set; }
    public string pCarName { get; set; } = "";
    /// <summary>Comes with the car; 0 for none.</summary>
    public int pRoleId { get; set; }
    public int pMinSpeedLvl { get; set; }
    public int pMaxSpeedLvl { get; set; }
    public int pMinAcceLvl { get; set; }
    public int pMaxAcceLvl { get; set; }
    public int pMinNO2Lvl { get; set; }
    public int pMaxNO2Lvl { get; set; }
    public int pMinDefLvl { get; set; }
    public int pMaxDefLvl { get; set; }
    // What each level is worth.
    public Dictionary<int, float> pGetSpeedVal { get; set; } = [];
    public Dictionary<int, float> pGetAcceVal { get; set; } = [];
    public Dictionary<int, float> pGetNO2Val { get; set; } = [];
    public Dictionary<int, float> pGetDefVal { get; set; } = [];
    /// <summary>From this level to the next.</summary>
    public Dictionary<int, string> pUpCost { get; set; } = [];
    /// <summary>id:count.</summary>
    public string pBuyCost { get; set; } = "";
    public string pImgName { get; set; } = "";
    public List<float> pPosCarPanel { get; set; } = [];
    public List<float> pAngCarPanel { get; set; } = [];
    public float pCamSizeCarPanel { get; set; }
    public string pCarEffect { get; set; } = "";
}

/// <summary>A kind of race, as the level page lists them.</summary>
public sealed class CMLevelData : ConfigDataT<CMLevelData>
{
    public const string fileName = "Data/XML/CMXML/CMLevelData";

    public int id { get; set; }
    public string pImgLevel { get; set; } = "";
    public string pImgDetail { get; set; } = "";
    /// <summary>An <see cref="EGameType"/>.</summary>
    public int pLevelType { get; set; }
    public string pImgSelect { get; set; } = "";
    /// <summary>Gift packs offered before the race.</summary>
    public List<int> pListGift { get; set; } = [];
    /// <summary>Coins for third place, more for second, more for first.</summary>
    public List<int> pPassGet { get; set; } = [];
}

/// <summary>A driver.</summary>
public sealed class CMRoleInfoData : ConfigDataT<CMRoleInfoData>
{
    public const string fileName = "Data/XML/CMXML/CMRoleInfoData";

    public int id { get; set; }
    public string pName { get; set; } = "";
    /// <summary>Shop entry that counts as bought with the driver; 0 for none.</summary>
    public int pSearchId { get; set; }
    /// <summary>Comes with the driver; 0 for none.</summary>
    public int pCarId { get; set; }
    public string pRaceImg { get; set; } = "";
    public List<float> pGetRolePos { get; set; } = [];
    public List<string> pAudio { get; set; } = [];
    public string pVSLeft { get; set; } = "";
    public List<float> pVSLeftAnchors { get; set; } = [];
    public List<float> pVSLeftPos { get; set; } = [];
    public string pVSRaceRight { get; set; } = "";
}

public sealed class CMShopData : ConfigDataT<CMShopData>
{
    public const string fileName = "Data/XML/CMXML/CMShopData";

    public int id { get; set; }
    public string name { get; set; } = "";
    /// <summary>Shop page, from 1.</summary>
    public int type { get; set; }
    /// <summary>1: a present, nothing is charged.</summary>
    public int spill { get; set; }
    public int costItem { get; set; }
    public int costValue { get; set; }
    public string artId { get; set; } = "";
    public string pImgGameBuy { get; set; } = "";
    public int giftid { get; set; }
    public Dictionary<int, int> getItem { get; set; } = [];
}

/// <summary>A day of the sign-in: 1 to 7 the first week, 11 to 17 every week after.</summary>
public sealed class CMSignData : ConfigDataT<CMSignData>
{
    public const string fileName = "Data/XML/CMXML/CMSignData";

    public int id { get; set; }
    public string pArtId { get; set; } = "";
    public string pDay { get; set; } = "";
    public int pTip { get; set; }
    public string pPropNum { get; set; } = "";
    public Dictionary<int, int> pGetItem { get; set; } = [];
    public string pTipArt { get; set; } = "";
    public string pTipDetail { get; set; } = "";
}

/// <summary>A daily task.</summary>
public sealed class CMTaskData : ConfigDataT<CMTaskData>
{
    public const string fileName = "Data/XML/CMXML/CMTaskData";

    public int id { get; set; }
    /// <summary>The daily counter that measures it; 0 for none.</summary>
    public int pCollectType { get; set; }
    public string pContent { get; set; } = "";
    /// <summary>Where its button leads: 0 the endless race, 1 the races, 10 the garage.</summary>
    public int pLevelType { get; set; }
    /// <summary>Possible targets and what each pays, items joined by hyphens.</summary>
    public Dictionary<int, string> pTargetNum { get; set; } = [];
}

/// <summary>A task of the endless race.</summary>
public sealed class CMEndlessTaskData : ConfigDataT<CMEndlessTaskData>
{
    public const string fileName = "Data/XML/CMXML/CMEndlessTaskData";

    public int id { get; set; }
    public string pContent { get; set; } = "";
    /// <summary>Targets and what each pays.</summary>
    public Dictionary<int, string> pTargetNum { get; set; } = [];
}

public sealed class CMFreeToyData : ConfigDataT<CMFreeToyData>
{
    public const string fileName = "Data/XML/CMXML/CMFreeToyData";

    public int id { get; set; }
    public string pArt { get; set; } = "";
    public string pContent { get; set; } = "";
    public string pTimeContent { get; set; } = "";
    /// <summary>Offered after this one; 0 for none.</summary>
    public int pPush { get; set; }
}

/// <summary>A head that the player can choose for the leaderboard.</summary>
public sealed class CMRankEditorData : ConfigDataT<CMRankEditorData>
{
    public const string fileName = "Data/XML/CMXML/CMRankEditorData";

    public int id { get; set; }
    public string pImgBG { get; set; } = "";
    public string pImgHead { get; set; } = "";
    /// <summary>Must be unlocked for it.</summary>
    public int pRoleId { get; set; }
}

/// <summary>A rival on the leaderboard.</summary>
public sealed class CMRankInfoData : ConfigDataT<CMRankInfoData>
{
    public const string fileName = "Data/XML/CMXML/CMRankInfoData";

    public int id { get; set; }
    public string pImgHead { get; set; } = "";
    public string pName { get; set; } = "";
}

public sealed class CarOptData : ConfigDataT<CarOptData>
{
    public const string fileName = "Data/XML/CarOptData";

    public int id { get; set; }
    public string des { get; set; } = "";
}

public sealed class CarParData : ConfigDataT<CarParData>
{
    public const string fileName = "Data/XML/CarParData";

    public int id { get; set; }
    public string des { get; set; } = "";
}
