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

/// <summary>Goods for real money; the key is the purchase action.</summary>
public sealed class PaymentData : ConfigDataT<PaymentData>
{
    public const string fileName = "Data/XML/PaymentData";

    public int id, Price;
    public string GiftName = "";
    public string OrderInfo = ""; // by which the payment channel knows them
    public string OtherInfo = "";
}
