namespace FiveLanes.Game;

// What the runner game sells and hands out. Maps hold item ids and counts.

/// <summary>Goods and gift packs. Pictures are numbers of sprites.</summary>
public sealed class Shopdata : ConfigDataT<Shopdata>
{
    public const string fileName = "Data/XML/Shopdata";

    public int id;
    public Dictionary<int, int> getItem = [];
    public int searchID; // the row whose items a bought pack gives
    public int artId, giftTitleId, baseMapId, costHintId, adInfo;
    public int type, costItem, channelID, channelInfo, iconFirstID;
    public float costValue;
    public bool spill, hide, HangHarm;
}

/// <summary>Items by id, as all tables name them.</summary>
public sealed class PropData : ConfigDataT<PropData>
{
    public const string fileName = "Data/XML/PropData";

    public string name = "", tips = "";
    public int uiScore; // shown as +n where it is collected
    public int searchShopID; // prizes 11011 to 11021: goods they are changed into; 0: none
    public int flytime, getScore, basisTime, getGold;
    public bool fly;
    public Dictionary<int, int> hitBarrierOutput = [];
    public string type = "", bumpRoleCallBack = "", propBubble = "";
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

/// <summary>Goods for real money; the key is the purchase action.</summary>
public sealed class PaymentData : ConfigDataT<PaymentData>
{
    public const string fileName = "Data/XML/PaymentData";

    public int id, Price;
    public string GiftName = "";
    public string OrderInfo = ""; // by which the payment channel knows them
    public string OtherInfo = "";
}
