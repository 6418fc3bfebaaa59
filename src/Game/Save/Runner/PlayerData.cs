using System.Reflection;

namespace FiveLanes.Game;

/// <summary>
/// The runner game's player, with a few switches that both games share. What "config.xml" keeps has the same name in
/// <see cref="LocalSetting"/>: copied from there when the player is made, and back by <see cref="SaveConfigData"/>. Maps
/// and lists are shared with it.
/// </summary>
public sealed partial class PlayerData
{
    public string Name { get; set; } = "";
    public string Head { get; set; } = "";
    /// <summary>Guide group to "finished".</summary>
    public Dictionary<int, int> GuideGroup { get; set; } = [];
    /// <summary>Finished single steps of the guide.</summary>
    public List<int> FinishedGuides { get; private set; } = [];
    public int VortanBought { get; set; }
    /// <summary>-1 lets the game choose.</summary>
    public int QualityLevel { get; set; }
    public int AwardStars { get; set; }
    public int FinishDLGuide { get; set; }
    public int FinishJumpMenu { get; set; }
    public int GameMode { get; set; }
    /// <summary>Switches: bit 0 music, bit 1 sound, bit 2 places of the battle buttons.</summary>
    public int GameCtl { get; set; }
    /// <summary>Rewards taken: bits 0 to 6 for day 1 to 7, bit 8 for today.</summary>
    public int DailyRegistration { get; set; }
    /// <summary>When stamina was last added.</summary>
    public DateTime EngeryTime { get; set; }
    /// <summary>Day to state: 0 not yet open, 1 can be taken, 2 taken.</summary>
    public Dictionary<int, int> FirstActivityStateDic { get; set; } = [];
    public DateTime LandFirstActivtyGameTimeStart { get; set; }
    /// <summary>0 nothing, 1 done, 2 reward taken.</summary>
    public int LandSecondActivtyStata { get; set; }
    /// <summary>The turntable's slot to stop on.</summary>
    public int PlateHopeToGetIndex { get; set; }
    public int LandThirdActivtyStata { get; set; }
    public Dictionary<int, int> FifthActivityStateDic { get; set; } = [];
    /// <summary>Seconds played in all.</summary>
    public float LandFifthActivtyGameTime { get; set; }
    /// <summary>Prop to count, currencies too.</summary>
    public Dictionary<int, int> DLPropDataInfo { get; set; } = [];
    public DateTime DLDailyTime { get; set; }
    public Dictionary<int, int> DLShopIDDict { get; set; } = [];
    public int AutomaticChooseRole { get; set; }
    public int DailyChooseRole { get; set; }
    /// <summary>Golden egg to state: 0 closed, 1 ready, 2 taken.</summary>
    public Dictionary<int, int> DL0ActivityInfoData { get; set; } = [];
    public DateTime DL0ActivityTime { get; set; }
    public DateTime EggTime { get; set; }
    public int Egg_updateNextTime { get; set; }
    public DateTime DL1ActivityTime { get; set; }
    public int DL1ActivityFreeState { get; set; }
    public Dictionary<int, int> DL2ActivityInfoData { get; set; } = [];
    /// <summary>Stage to the bits of its finished tasks.</summary>
    public Dictionary<int, int> TaskInfo { get; set; } = [];
    /// <summary>Day of the daily tasks.</summary>
    public DateTime DailyTaskTime { get; set; }
    public Dictionary<int, int> DailyTaskInfo { get; set; } = [];
    public Dictionary<int, int> DailyTaskState { get; set; } = [];
    public Dictionary<int, int> GrowTaskInfo { get; set; } = [];
    public Dictionary<int, int> GrowTaskState { get; set; } = [];
    public Dictionary<int, int> EndlessRanking { get; set; } = [];
    public int LevelGameCount { get; set; }
    /// <summary>The best of the endless runs.</summary>
    public int curScore { get; set; }
    /// <summary>First the best endless run of the week, which began at this time.</summary>
    public List<int> SegmentRanking { get; set; } = [];
    public DateTime RankingTime { get; set; }
    public uint PhoneNumber { get; set; }
    /// <summary>1 once the gift for following the official account was given.</summary>
    public int WeChatGift { get; set; }
    /// <summary>0 never shown, 1 shown, 2 went to the account's page.</summary>
    public int OfficialPanelOut { get; set; }
    public int SignCount { get; set; }
    /// <summary>Older prop to count.</summary>
    public Dictionary<int, int> PropDataInfo { get; set; } = [];

    // Kept for the file; no rule of the game uses them.
    public int id { get; private set; }
    public int GrowUpLevel { get; set; }
    public int FirstLottery { get; set; }
    public int FinishGasHint { get; set; }
    public int PlaySelectPanelStar { get; set; }
    public DateTime WOPackTime { get; set; }
    public DateTime WOSilentTime { get; set; }
    public Dictionary<int, int> SpecialPacks { get; set; } = [];
    public DateTime MMPackTime { get; set; }
    public DateTime EGPackTime { get; set; }
    public List<string> PigAwardsTime { get; set; } = [];
    public Dictionary<int, int> GameBuyDict { get; set; } = [];
    public List<int> GrowUpRanking { get; set; } = [];
    public Dictionary<int, int> ShowLevelCard { get; set; } = [];
    public int GameLogin { get; set; }
    public int GameLoginDay { get; set; }
    public int GameLoginYear { get; set; }
    public string? UserId { get; set; }
    public Dictionary<string, int> UIFirstShow { get; set; } = [];
    public int DropC_Act { get; set; }
    public int Random_Act { get; set; }
    public bool DollGameTip { get; private set; }

    // Only until the program ends
    public bool IsMusicOpen { get; set; }
    public bool IsSoundOpen { get; set; }
    public bool IsFirstOpenPetUI { get; set; } = true;
    public bool IsThirdPassFirstWin { get; set; }
    public bool isVictory_flag { get; set; }
    /// <summary>Bits of the online activities that are open.</summary>
    public int ActivityControl { get; set; }

    // The file

    /// <summary>The highest group of the guide.</summary>
    const int LastGuideGroup = 6;

    static readonly (PropertyInfo Own, PropertyInfo Stored)[] Kept =
        [.. from own in typeof(PlayerData).GetProperties() join stored in typeof(LocalSetting).GetProperties() on own.Name equals stored.Name select (own, stored)];

    public PlayerData()
    {
        SystemConfig.LoadConfig();
        var settings = SystemConfig.Instance;
        foreach (var (own, stored) in Kept)
        {
            var value = stored.GetValue(settings);
            if (own.PropertyType == typeof(DateTime)) value = DateText.Read((string?)value) ?? DateText.Read((string?)stored.GetValue(new LocalSetting()));
            own.SetValue(this, value);
        }
        IsMusicOpen = GameCtlStateCheck(0);
        IsSoundOpen = GameCtlStateCheck(1);
    }

    /// <summary>Writes the file and tells nobody.</summary>
    public void SaveConfigData()
    {
        if (GuideGroup.Count < LastGuideGroup)
            for (var group = 1; group <= LastGuideGroup; group++) GuideGroup.TryAdd(group, 0);
        var settings = SystemConfig.Instance;
        foreach (var (own, stored) in Kept)
        {
            var value = own.GetValue(this);
            stored.SetValue(settings, value is DateTime date ? DateText.Of(date) : value);
        }
        SystemConfig.SaveConfig();
    }

    // Switches

    static bool Has(int mask, int bit) => (mask & 1 << bit) != 0;

    public bool GameCtlStateCheck(int bit) => Has(GameCtl, bit);

    public void GameCtlStateAdd(int bit)
    {
        GameCtl |= 1 << bit;
        SaveConfigData();
    }

    public void GameCtlStateMin(int bit)
    {
        GameCtl &= ~(1 << bit);
        SaveConfigData();
    }

    public void DailyStateAdd(int bit) => DailyRegistration |= 1 << bit;

    public bool DailyStateCheck(int bit)
    {
        Log.Info($"{DailyRegistration}   {1 << bit}   {DailyRegistration & 1 << bit}");
        return DailyDayCheck(bit);
    }

    public bool DailyDayCheck(int bit) => Has(DailyRegistration, bit);

    /// <summary>Forgets the rewards of the week.</summary>
    public void DailySevenClean()
    {
        DailyRegistration &= ~0xFF;
        SaveConfigData();
    }

    /// <summary>Forgets the reward of the day.</summary>
    public void DailyFlagClean()
    {
        DailyRegistration &= ~0x100;
        SaveConfigData();
    }

    /// <summary>On a new day there is a reward again; tells whether it is one.</summary>
    public bool StartDay()
    {
        var now = World.Current.Date();
        if (now.Date <= DLDailyTime.Date) return false;
        DLDailyTime = now;
        FirstActivityAction();
        SecondActivityAction();
        DailyFlagClean();
        return true;
    }

    public bool ActivityIndexControl(int index) => Has(ActivityControl, index);

    public void ActivityIndexAdd(int index, bool flag)
    {
        if (flag) ActivityControl |= 1 << index;
    }

    public void ActivityIndexClean() => ActivityControl = 0;

    // Props

    public int GetPropNum(int id) => DLPropDataInfo.GetValueOrDefault(id);

    public void AddProp(int id, int num)
    {
        if (DLPropDataInfo.ContainsKey(id)) DLPropDataInfo[id] += num;
        else Tip(NoData);
    }

    /// <summary>Asks the older props.</summary>
    public bool CheckPropEnough(int id, int num)
    {
        PropDataInfo.TryAdd(id, 0);
        return PropDataInfo[id] >= num;
    }

    /// <summary>Pays from the data centre's record when there is enough, saves and tells the pages.</summary>
    public bool MinusProp(int id, int num)
    {
        var player = DataCenter.Instance.PlayerData;
        if (!player.DLPropDataInfo.TryGetValue(id, out var count))
        {
            Tip("未知道具不足!");
            return false;
        }
        if (count < num) return false;
        player.DLPropDataInfo[id] = count - num;
        DataCenter.Instance.PlayerData = player;
        return true;
    }

    public bool MinusProp(KeyValuePair<int, int> price) => MinusProp(price.Key, price.Value);

    /// <summary>Grants a prop, a role or a vehicle.</summary>
    public void AllAdd(int id, int num)
    {
        var data = DataCenter.Instance;
        if (DLPropDataInfo.ContainsKey(id))
        {
            AddProp(id, num);
            data.PlayerData = data.PlayerData;
        }
        else ChangeOwned(id, owned => owned.UnlockInfo(id));
    }

    /// <summary>Raises a role or a vehicle.</summary>
    /// <param name="maxid">Id of the last level's row.</param>
    public void UpLevel(int id, int maxid, int count) => ChangeOwned(id, owned => owned.UpLevel(id, maxid, count));

    static void ChangeOwned(int id, Action<DataHandle> change)
    {
        var data = DataCenter.Instance;
        if (data.RoleDataHandle.isInfo(id))
        {
            change(data.RoleDataHandle);
            data.RoleDataHandle = data.RoleDataHandle;
        }
        else if (data.VehicleDataHandle.isInfo(id))
        {
            change(data.VehicleDataHandle);
            data.VehicleDataHandle = data.VehicleDataHandle;
        }
        else Tip(NoData);
    }

    const string NoData = "新据异常:No Such Data!!";

    static void Tip(string text) => UIManager.Instance.ShowTip(null, null, EnumDataDef.TipType.Confirm, text);

    public void ExecuteEndlessTask() => Log.Error("Don't use!");

    /// <summary>The first key, 0 for an empty map.</summary>
    public int FirstKey(IEnumerable<KeyValuePair<int, int>> dic) => dic.FirstOrDefault().Key;
}
