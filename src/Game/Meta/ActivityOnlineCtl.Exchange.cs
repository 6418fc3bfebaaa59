using System.Net.Http.Headers;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace FiveLanes.Game;

/// <summary>What the activity server is asked for.</summary>
public enum UrlType
{
    NotThing, UrlActivityOpen, UrlActivityPower, UrlActivityPlate, UrlExchange, UrlClean, Urlupdate, UrlTouShu, UrlGetCode, UrlEggsPower, UrlEggPlate,
    UrlSummerPlate = 12,
}

/// <summary>Whether the player may draw, and how likely each prize is.</summary>
[JsonNumberHandling(JsonNumberHandling.AllowReadingFromString)]
public sealed class OBActivityPower
{
    /// <summary>Largest weight of a prize; with larger ones the sum of all could overflow.</summary>
    const int LargestWeight = 1_000_000;

    public int UserEnabled { get; set; } = 1;
    public List<int> Probability { get; set; } = [];

    /// <summary>Nobody may draw by an answer that makes no sense.</summary>
    public static OBActivityPower Read(string answer) =>
        answer != "" && HttpDataBase.RawJsonToObject<OBActivityPower>(answer) is { Probability.Count: > 0 } power
        && power.Probability.TrueForAll(weight => weight is >= 0 and <= LargestWeight) ? power : new();
}

// How the activity server is asked, and how its answers are read.
public sealed partial class ActivityOnlineCtl
{
    static string PathOf(UrlType url) => url == UrlType.UrlTouShu ? "/complain/index.php" : "/act/award.php?act=" + url switch
    {
        UrlType.UrlActivityOpen => "status",
        UrlType.UrlActivityPower => "click",
        UrlType.UrlActivityPlate or UrlType.UrlSummerPlate => "getAward",
        UrlType.UrlExchange => "exchange",
        UrlType.UrlClean => "clean",
        UrlType.Urlupdate => "query",
        UrlType.UrlGetCode => "getCode",
        UrlType.UrlEggsPower => "eggsclick",
        UrlType.UrlEggPlate => "getEggsAward",
        _ => "",
    };

    void Start(IEnumerator<Wait> exchange, Action<bool>? callback)
    {
        if (CheckInternetConnect()) StartRoutine(Run());
        else callback?.Invoke(false);

        IEnumerator<Wait> Run()
        {
            yield return Wait.For(exchange);
            callback?.Invoke(true);
        }
    }

    static IEnumerator<Wait> Post(UrlType url, JsonObject body, Action<Transfer> read)
    {
        var content = new StringContent(body.ToJsonString(), new MediaTypeHeaderValue("application/json"));
        using var transfer = Transfer.Post(Servers.Find(Servers.Activity) + PathOf(url), content);
        while (!transfer.IsDone) yield return Wait.Tick;
        read(transfer);
    }

    /// <summary>Fields that most requests share. Those that describe the device stay empty.</summary>
    static JsonObject Body(params ReadOnlySpan<(string Name, JsonNode Value)> members)
    {
        JsonObject body = new()
        {
            ["IMEI"] = "", ["IMSI"] = "", ["MAC"] = "", ["versionCode"] = Instance.Phone_versionCode, ["channelid"] = Instance.Phone_channelid,
        };
        foreach (var (name, value) in members) body[name] = value;
        return body;
    }

    /// <summary>The answer's members as texts; none for a failure or for what is no JSON object.</summary>
    static Dictionary<string, string> Members(Transfer answer)
    {
        var members = answer.Text == "" ? null : HttpDataBase.RawJsonToObject<Dictionary<string, JsonElement>>(answer.Text);
        return members?.ToDictionary(member => member.Key, member => member.Value.ToString()) ?? [];
    }

    /// <summary>There is an answer, and it has this member.</summary>
    public static bool CheckJsonDataHasKey(Dictionary<string, string>? data, string key) => data?.ContainsKey(key) == true;

    static bool IsTrue(Dictionary<string, string> members, string key) => bool.TryParse(members.GetValueOrDefault(key), out var value) && value;
}
