using System.Net.Http.Headers;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace FiveLanes.Game;

// The activity server: which events are open, who may draw, prizes, codes, complaints. Without its address every callback gets
// false at once. Otherwise it gets true when the exchange is over, and the results are in "The last answers" below.
public sealed partial class ActivityOnlineCtl
{
    /// <summary>Events, as the server calls them.</summary>
    public const string GoldenEgg = "eggs", RoundZhuanPan = "ZhuanPan", SummerActivity = "SummerActivity", ExChange = "DuiHuan";

    /// <summary>The events in the order in which the server is asked, each with its bit in the runner's record.</summary>
    static readonly (string Type, int Bit)[] Events = [(GoldenEgg, 6), (RoundZhuanPan, 2), (SummerActivity, 7), (ExChange, 4)];

    const string Award = "/act/award.php?act=", Complaint = "/complain/index.php";

    /// <summary>Largest weight of a prize; with larger ones the sum of all could overflow.</summary>
    const int LargestWeight = 1_000_000;

    // What the platform says about this edition of the game
    public string Phone_versionCode { get; set; } = "";
    public string Phone_channelid { get; set; } = "";
    public string Phone_model { get; set; } = "";
    public string Phone_system { get; set; } = "";

    // For the next claim, code and complaint
    string mPhone = "", mName = "", mAddress = "", mText = "", mCode = "";
    int mAwardId = -1;

    // The last answers

    /// <summary>-1: the player may draw.</summary>
    public int i_UserEnabled { get; private set; } = 1;

    /// <summary>Weights of the prizes by their number on the server, the first for 1.</summary>
    public List<int> l_Probability { get; private set; } = [];

    /// <summary>The prize was claimed.</summary>
    public bool b_Successful { get; private set; }

    /// <summary>"1": the code was good.</summary>
    public string s_status { get; private set; } = "";

    /// <summary>What the code brings.</summary>
    public string s_code { get; private set; } = "";

    public static bool CheckInternetConnect() => Servers.Find(Servers.Activity) != null;

    /// <summary>Marks the open events in the runner's record.</summary>
    public void CheckActivityState(Action<bool>? callback)
    {
        DataCenter.Instance.PlayerData.ActivityIndexClean();
        if (SystemCaller.Instance.GameInSideAct_Function == 1) Start(AskEvents(), callback);
        else callback?.Invoke(false);
    }

    static IEnumerator<Wait> AskEvents()
    {
        foreach (var (type, bit) in Events)
            yield return Wait.For(Post(Award + "status", Body(("userType", "2"), ("ActivityType", type)), answer =>
            {
                var isOpen = bool.TryParse(Members(answer).GetValueOrDefault("ActivityEnabled"), out var open) && open;
                DataCenter.Instance.PlayerData.ActivityIndexAdd(bit, isOpen);
            }));
    }

    public void EggProbabilityPowerState(Action<bool>? callback) => AskPower(GoldenEgg, "eggsclick", callback);
    public void ZhuanPanProbabilityPowerState(Action<bool>? callback) => AskPower(RoundZhuanPan, "click", callback);

    /// <summary>Asks whether the player may draw. For a closed event the last answer stays.</summary>
    void AskPower(string type, string request, Action<bool>? callback)
    {
        var isOpen = DataCenter.Instance.PlayerData.ActivityIndexControl(Events.First(one => one.Type == type).Bit);
        Start(isOpen ? Post(Award + request, Body(("ActivityType", type)), Read) : Skip(), callback);

        void Read(Transfer answer)
        {
            var members = Members(answer);
            var weights = HttpDataBase.RawJsonToObject<List<int>>(members.GetValueOrDefault("Probability", "null"));
            var isKnown = int.TryParse(members.GetValueOrDefault("UserEnabled"), out var enabled) && weights?.TrueForAll(IsWeight) == true;
            (i_UserEnabled, l_Probability) = isKnown ? (enabled, weights!) : (1, []);
        }

        static bool IsWeight(int weight) => weight is >= 0 and <= LargestWeight;
        static IEnumerator<Wait> Skip() { yield return Wait.Tick; }
    }

    public void EggAwardID(int id, Action<bool>? callback) => TellAward(GoldenEgg, "getEggsAward", id, callback);
    public void ZhuanPanAwardID(int id, Action<bool>? callback) => TellAward(RoundZhuanPan, "getAward", id, callback);
    public void SummerAwardID(int id, Action<bool>? callback) => TellAward(SummerActivity, "getAward", id, callback);

    void TellAward(string type, string request, int id, Action<bool>? callback)
    {
        mAwardId = id;
        Start(Post(Award + request, Body(("ActivityType", type), ("AwardID", id)), _ => { }), callback);
    }

    /// <summary>Where the next prize goes.</summary>
    public void ServerContextInfo(string phone, string name, string address) => (mPhone, mName, mAddress) = (phone, name, address);

    /// <summary>Claims the last prize.</summary>
    public void ServerAction(string type, Action<bool>? callback)
    {
        var body = Body(("ActivityType", type), ("AwardID", mAwardId), ("PhoneNum", mPhone), ("UserName", mName), ("Address", mAddress));
        Start(Post(Award + "exchange", body, answer =>
        {
            var members = Members(answer);
            b_Successful = members.ContainsKey("AwardPrize") && members.ContainsKey("isGoods")
                && bool.TryParse(members.GetValueOrDefault("Successful"), out var successful) && successful;
        }), callback);
    }

    public void ExchangeContextInfo(string code) => mCode = code;

    public void ExchangeAction(Action<bool>? callback)
    {
        JsonObject body = new()
        {
            ["IMEI"] = "", ["IMSI"] = "", ["awardCode"] = mCode, ["versionCode"] = Phone_versionCode, ["channelid"] = Phone_channelid,
        };
        Start(Post(Award + "getCode", body, answer =>
        {
            var members = Members(answer);
            var isKnown = members.ContainsKey("status") && members.ContainsKey("code");
            (s_status, s_code) = isKnown ? (members["status"], members["code"]) : ("0", "");
        }), callback);
    }

    public void TouShuContextInfo(string phone, string name, string content) => (mPhone, mName, mText) = (phone, name, content);

    /// <summary>Sends a complaint; true only when it has arrived.</summary>
    public void TouShuAction(Action<bool>? callback)
    {
        JsonObject body = new() { ["imei"] = "", ["phone"] = mPhone, ["name"] = mName, ["content"] = mText, ["channelId"] = Phone_channelid };
        var arrived = false;
        Start(Post(Complaint, body, answer => arrived = answer.Error == ""), _ => callback?.Invoke(arrived));
    }

    // Exchanges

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

    static IEnumerator<Wait> Post(string path, JsonObject body, Action<Transfer> read)
    {
        var content = new StringContent(body.ToJsonString(), new MediaTypeHeaderValue("application/json"));
        using var transfer = Transfer.Post(Servers.Find(Servers.Activity) + path, content);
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
        var members = answer.Error == "" ? HttpDataBase.RawJsonToObject<Dictionary<string, JsonElement>>(answer.Text) : null;
        return members?.ToDictionary(member => member.Key, member => member.Value.ToString()) ?? [];
    }
}
