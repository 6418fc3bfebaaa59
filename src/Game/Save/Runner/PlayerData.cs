namespace FiveLanes.Game;

/// <summary>The one live record of the runner game's player, and the rules for what stands in it.</summary>
public sealed partial class PlayerData : LocalSetting
{
    // Only until the program ends

    /// <summary>The turntable's slot to stop on.</summary>
    public int PlateHopeToGetIndex { get; set; }
    public int DailyChooseRole { get; set; }
    public bool IsFirstOpenPetUI { get; set; } = true;
    public bool IsThirdPassFirstWin { get; set; }
    public bool isVictory_flag { get; set; }
    /// <summary>Bits of the online activities that are open.</summary>
    public int ActivityControl { get; set; }

    /// <summary>Saves the record, then tells the pages.</summary>
    public void SaveConfigData()
    {
        SystemConfig.SaveConfig(this);
        DataCenter.Instance.Tell();
    }

    // Switches

    public bool IsMusicOpen => GameCtlStateCheck(0);
    public bool IsSoundOpen => GameCtlStateCheck(1);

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

    /// <summary>Pays when there is enough.</summary>
    public bool MinusProp(int id, int num)
    {
        if (!DLPropDataInfo.TryGetValue(id, out var count))
        {
            Tip("未知道具不足!");
            return false;
        }
        if (count < num) return false;
        DLPropDataInfo[id] = count - num;
        SaveConfigData();
        return true;
    }

    public bool MinusProp(KeyValuePair<int, int> price) => MinusProp(price.Key, price.Value);

    /// <summary>Grants a prop, a role or a vehicle.</summary>
    public void AllAdd(int id, int num)
    {
        if (DLPropDataInfo.ContainsKey(id))
        {
            AddProp(id, num);
            SaveConfigData();
        }
        else ChangeOwned(id, owned => owned.UnlockInfo(id));
    }

    /// <summary>Raises a role or a vehicle.</summary>
    /// <param name="maxid">Id of the last level's row.</param>
    public void UpLevel(int id, int maxid, int count) => ChangeOwned(id, owned => owned.UpLevel(id, maxid, count));

    void ChangeOwned(int id, Action<DataHandle> change)
    {
        var data = DataCenter.Instance;
        if (((DataHandle[])[data.RoleDataHandle, data.VehicleDataHandle]).FirstOrDefault(owned => owned.isInfo(id)) is not { } kind)
        {
            Tip(NoData);
            return;
        }
        change(kind);
        SaveConfigData();
    }

    const string NoData = "新据异常:No Such Data!!";

    static void Tip(string text) => UIManager.Instance.ShowTip(null, null, EnumDataDef.TipType.Confirm, text);

    public void ExecuteEndlessTask() => Log.Error("Don't use!");

    /// <summary>The first key, 0 for an empty map.</summary>
    public int FirstKey(IEnumerable<KeyValuePair<int, int>> dic) => dic.FirstOrDefault().Key;
}
