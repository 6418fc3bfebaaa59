namespace FiveLanes.Game;

/// <summary>What the pages of the racing game share: changes of the player's record, access to each other, and the race's events.</summary>
public sealed partial class RCUILogic : SingletonNoMono<RCUILogic>
{
    readonly List<IUpdateInfo> mNotifyListData = [];
    readonly List<IUpdateRealTime> mListNotifyRealTime = [];

    public void RegisterNotify(IUpdateInfo notify)
    {
        if (!mNotifyListData.Contains(notify)) mNotifyListData.Add(notify);
    }

    public void UnregisterNotify(IUpdateInfo notify) => mNotifyListData.Remove(notify);

    /// <summary>
    /// Saves the changed record and calls all listeners. One that is added or removed meanwhile counts from the next time on.
    /// </summary>
    public void SetPlayerData(RCPlayerData pd)
    {
        pd.Save();
        foreach (var listener in mNotifyListData.ToArray()) listener.UpdatePlayerInfo(pd);
    }

    /// <summary>Experience at which a tier ends.</summary>
    static readonly int[] mRankValue = [100, 400];

    /// <summary>The player's tier from 1 to 3, and the experience at which it ends.</summary>
    public int GetRank(out int rankValue)
    {
        var experience = RCPlayerData.Instance.GetPropNum((int)EGlobalPropID.Exp);
        var tier = mRankValue.Count(end => experience >= end);
        rankValue = mRankValue[Math.Min(tier, mRankValue.Length - 1)];
        return tier + 1;
    }

    // The time service

    static readonly HttpClient http = new() { Timeout = TimeSpan.FromSeconds(5), MaxResponseContentBufferSize = 1000 };

    public void RegisterNotifyNetTime(IUpdateRealTime notify)
    {
        if (!mListNotifyRealTime.Contains(notify)) mListNotifyRealTime.Add(notify);
    }

    public void UnRegisterNotifyNetTime(IUpdateRealTime notify) => mListNotifyRealTime.Remove(notify);

    /// <summary>
    /// Asks the time service of the setting "TimeServer" once; without an answer the device's date goes to the listeners.
    /// </summary>
    public void SetRealTime() => GameInterface.Instance.DoRoutine(_ => AskTime());

    IEnumerator<Wait> AskTime()
    {
        var server = Settings.Text("TimeServer");
        var reply = server == "" ? Task.FromResult("") : Ask(server + "/cgi-bin/cgi_svrtime");
        for (var waits = 0; waits < 10 && !reply.IsCompleted; waits++) yield return Wait.Seconds(0.02f);

        if (!reply.IsCompletedSuccessfully || !DateTime.TryParseExact(reply.Result.Trim(), "yyyy-M-d H:m:s", null, default, out var now))
            now = World.Current.Date();
        foreach (var listener in mListNotifyRealTime.ToArray()) listener.UpdateRealTime(now);

        // Turns a bad address into a failed request too.
        static async Task<string> Ask(string address) => await http.GetStringAsync(address);
    }
}
