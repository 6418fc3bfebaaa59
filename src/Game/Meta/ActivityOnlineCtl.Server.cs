using System.Text.Json.Nodes;

namespace FiveLanes.Game;

// The activity server: which events are open, who may draw, prizes, codes, complaints. Without its address every callback gets
// false at once. Otherwise it gets true when the exchange is over, and the results are in "The last answers" below.
public sealed partial class ActivityOnlineCtl
{
    /// <summary>Events, as the server calls them.</summary>
    public const string GoldenEgg = "eggs", RoundZhuanPan = "ZhuanPan", SummerActivity = "SummerActivity", ExChange = "DuiHuan";

    /// <summary>The events in the order in which the server is asked, each with its index in the runner's record.</summary>
    static readonly (string Type, OnlineActivity Index)[] Events =
    [
        (GoldenEgg, OnlineActivity.GoldenEggs), (RoundZhuanPan, OnlineActivity.RoundZhuanPan),
        (SummerActivity, OnlineActivity.SummerActivity), (ExChange, OnlineActivity.Exchange),
    ];

    // What the platform says about this edition of the game
    public string Phone_versionCode { get; set; } = "";
    public string Phone_channelid { get; set; } = "";
    public string Phone_model { get; set; } = "";
    public string Phone_system { get; set; } = "";
    public int Phone_Type { get; set; }

    // For the next claim, code and complaint
    string mPhone = "", mName = "", mAddress = "", mText = "", mCode = "";
    int mAwardId = -1;

    // The last answers

    /// <summary>The event asked for last is open.</summary>
    public bool b_ActivityEnabled { get; private set; }

    OBActivityPower mPower = new();

    /// <summary>-1: the player may draw.</summary>
    public int i_UserEnabled => mPower.UserEnabled;

    /// <summary>Weights of the prizes by their number on the server, the first for 1.</summary>
    public List<int> l_Probability => mPower.Probability;

    /// <summary>The server has noted the prize that was won.</summary>
    public bool b_SaveSuccessful { get; private set; }

    /// <summary>The prize was claimed.</summary>
    public bool b_Successful { get; private set; }

    /// <summary>What the claimed prize is.</summary>
    public string s_AwardPrize { get; private set; } = "";

    /// <summary>Whether it is a thing that has to be sent; -1 before the first claim.</summary>
    public int i_isGoods { get; private set; } = -1;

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

    IEnumerator<Wait> AskEvents()
    {
        foreach (var (type, index) in Events)
            yield return Wait.For(Post(UrlType.UrlActivityOpen, Body(("userType", "2"), ("ActivityType", type)), answer =>
            {
                b_ActivityEnabled = IsTrue(Members(answer), "ActivityEnabled");
                ActivityFlagCtl((int)index, b_ActivityEnabled);
            }));
    }

    /// <summary>Marks an event as open; the mark stays until all are asked for again.</summary>
    public void ActivityFlagCtl(int index, bool flag) => DataCenter.Instance.PlayerData.ActivityIndexAdd(index, flag);

    public void EggProbabilityPowerState(Action<bool>? callback) => AskPower(GoldenEgg, UrlType.UrlEggsPower, callback);
    public void ZhuanPanProbabilityPowerState(Action<bool>? callback) => AskPower(RoundZhuanPan, UrlType.UrlActivityPower, callback);

    /// <summary>Asks whether the player may draw. For a closed event the last answer stays.</summary>
    void AskPower(string type, UrlType url, Action<bool>? callback)
    {
        var isOpen = DataCenter.Instance.PlayerData.ActivityIndexControl((int)Events.First(one => one.Type == type).Index);
        Start(isOpen ? Post(url, Body(("ActivityType", type)), answer => mPower = OBActivityPower.Read(answer.Text)) : Skip(), callback);

        static IEnumerator<Wait> Skip() { yield return Wait.Tick; }
    }

    public void EggAwardID(int id, Action<bool>? callback) => TellAward(GoldenEgg, UrlType.UrlEggPlate, id, callback);
    public void ZhuanPanAwardID(int id, Action<bool>? callback) => TellAward(RoundZhuanPan, UrlType.UrlActivityPlate, id, callback);
    public void SummerAwardID(int id, Action<bool>? callback) => TellAward(SummerActivity, UrlType.UrlSummerPlate, id, callback);

    void TellAward(string type, UrlType url, int id, Action<bool>? callback)
    {
        mAwardId = id;
        Start(Post(url, Body(("ActivityType", type), ("AwardID", id)), answer => b_SaveSuccessful = IsTrue(Members(answer), "SaveSuccessful")), callback);
    }

    /// <summary>Where the next prize goes.</summary>
    public void ServerContextInfo(string phone, string name, string address) => (mPhone, mName, mAddress) = (phone, name, address);

    /// <summary>Claims the last prize.</summary>
    public void ServerAction(string type, Action<bool>? callback)
    {
        var body = Body(("ActivityType", type), ("AwardID", mAwardId), ("PhoneNum", mPhone), ("UserName", mName), ("Address", mAddress));
        Start(Post(UrlType.UrlExchange, body, answer =>
        {
            var members = Members(answer);
            var isKnown = int.TryParse(members.GetValueOrDefault("isGoods"), out var isGoods)
                && CheckJsonDataHasKey(members, "Successful") && CheckJsonDataHasKey(members, "AwardPrize");
            (b_Successful, s_AwardPrize, i_isGoods) = isKnown ? (IsTrue(members, "Successful"), members["AwardPrize"], isGoods) : (false, "", 1);
        }), callback);
    }

    public void ExchangeContextInfo(string code) => mCode = code;

    public void ExchangeAction(Action<bool>? callback)
    {
        JsonObject body = new()
        {
            ["IMEI"] = "", ["IMSI"] = "", ["awardCode"] = mCode, ["versionCode"] = Phone_versionCode, ["channelid"] = Phone_channelid,
        };
        Start(Post(UrlType.UrlGetCode, body, answer =>
        {
            var members = Members(answer);
            var isKnown = CheckJsonDataHasKey(members, "status") && CheckJsonDataHasKey(members, "code");
            (s_status, s_code) = isKnown ? (members["status"], members["code"]) : ("0", "");
        }), callback);
    }

    public void TouShuContextInfo(string phone, string name, string content) => (mPhone, mName, mText) = (phone, name, content);

    /// <summary>Sends a complaint; true only when it has arrived.</summary>
    public void TouShuAction(Action<bool>? callback)
    {
        JsonObject body = new() { ["imei"] = "", ["phone"] = mPhone, ["name"] = mName, ["content"] = mText, ["channelId"] = Phone_channelid };
        var arrived = false;
        Start(Post(UrlType.UrlTouShu, body, answer => arrived = answer.Error == ""), _ => callback?.Invoke(arrived));
    }
}
