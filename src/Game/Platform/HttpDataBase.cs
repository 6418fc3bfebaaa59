using System.Text;
using System.Text.Json;

namespace FiveLanes.Game;

/// <summary>A record that travels to or from a server as one JSON object; its fields have the object's names.</summary>
public abstract class HttpDataBase
{
    static readonly JsonSerializerOptions Fields = new() { IncludeFields = true };

    public string ToRawJson() => JsonSerializer.Serialize(this, GetType(), Fields);

    /// <summary>Scrambled as the official account's server wants it.</summary>
    public string ToJson() => CyptoUtils.Encrypt(ToRawJson());

    public byte[] ToByteData() => Encoding.UTF8.GetBytes(ToJson());

    /// <summary>Null when the text is no such object.</summary>
    public static T? RawJsonToObject<T>(string json) where T : class
    {
        try { return JsonSerializer.Deserialize<T>(json, Fields); }
        catch (JsonException error)
        {
            Log.Error("a server's answer: " + error.Message);
            return null;
        }
    }

    public static T? ToObject<T>(string text) where T : class => RawJsonToObject<T>(CyptoUtils.Decrypt(text));
    public static T? ToObject<T>(byte[] data) where T : class => ToObject<T>(Encoding.UTF8.GetString(data));
}

// The official account

/// <summary>Tells the server about this edition of the game. The two fields that identify the device stay empty.</summary>
public sealed class UserData : HttpDataBase
{
    public string imsi = "", imei = "";
    public string channelld = ActivityOnlineCtl.Instance.Phone_channelid, versionCode = ActivityOnlineCtl.Instance.Phone_versionCode;
    public string model = ActivityOnlineCtl.Instance.Phone_model, system = ActivityOnlineCtl.Instance.Phone_system;

    /// <summary>1: the gift was given.</summary>
    public int isGain;
}

/// <summary>Where the picture with the account's code is.</summary>
public sealed class CodeData : HttpDataBase
{
    public string imgUrl = "";
}

/// <summary>Whether the player follows the account.</summary>
public sealed class OfficialData : HttpDataBase
{
    public int Result;
}

// The game centre: roulette and scratch tickets

public sealed class GetUserData : HttpDataBase
{
    public string uid = Settings.Text("GameCentreKey");
}

/// <summary>A player's account.</summary>
public sealed class ClientInfo
{
    public string Client_UserId = "";
    public int Client_Ticket, Client_Coin, Client_Collection, Client_NewUser;
}

public class HD_ClientBaseHead : HttpDataBase
{
    public int GoldCnt, TicketCnt, ResultCode;
}

public class HD_UserDataBase : HttpDataBase
{
    public string UserID = "";
}

public sealed class HD_RequestRoulette : HD_UserDataBase
{
    public int CostCoin;
}

public sealed class HD_RequestScratchTicket : HD_UserDataBase
{
    public int collection, CostCoin, CollectionState;
}

public sealed class HD_Roulette : HD_ClientBaseHead
{
    public int GotTicketCnt, UserType;
}

public sealed class HD_ScratchTicket : HD_ClientBaseHead
{
    public List<int> LeftAwardList = [], TopAwardList = [], TickList = [], LuckyDuckList = [];
    public int CurrentTicketState, GotTicketCnt, CollectionState, collection, UserType;
}

public sealed class GameCenter_ClientBaseHead : HttpDataBase
{
    public int ticket, coin, collection, newuser;
}

public sealed class GameCenter_UserDataBase : HttpDataBase
{
    public uint phone, imei;
    public string userid = "";
}
