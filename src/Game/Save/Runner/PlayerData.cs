using System.Xml.Serialization;

namespace FiveLanes.Game;

/// <summary>The one live record of the runner game's player, and the rules for what stands in it.</summary>
public sealed partial class PlayerData : LocalSetting
{
    /// <summary>Bit of the week's last reward.</summary>
    const int LastDay = 6;

    // Only until the program ends

    /// <summary>The turntable's slot to stop on.</summary>
    [XmlIgnore] public int PlateHopeToGetIndex { get; set; }
    [XmlIgnore] public int DailyChooseRole { get; set; }
    [XmlIgnore] public bool IsFirstOpenPetUI { get; set; } = true;
    [XmlIgnore] public bool IsThirdPassFirstWin { get; set; }
    [XmlIgnore] public bool isVictory_flag { get; set; }
    /// <summary>Bits of the online activities that are open.</summary>
    [XmlIgnore] public int ActivityControl { get; set; }

    /// <summary>Saves without telling the pages; they hear when the record is written back to <see cref="DataCenter"/>.</summary>
    public void SaveConfigData() => DataCenter.Instance.Save();

    // Switches

    static bool Has(int mask, int bit) => (mask & 1 << bit) != 0;
    static int With(int mask, int bit, bool on) => on ? mask | 1 << bit : mask & ~(1 << bit);

    public bool GameCtlStateCheck(int bit) => Has(GameCtl, bit);

    public void GameCtlStateAdd(int bit)
    {
        GameCtl = With(GameCtl, bit, true);
        SaveConfigData();
    }

    public void GameCtlStateMin(int bit)
    {
        GameCtl = With(GameCtl, bit, false);
        SaveConfigData();
    }

    // Music and sound have the switches of the races, whose record counts: bits 0 and 1 of GameCtl follow it.

    [XmlIgnore]
    public bool IsMusicOpen
    {
        get => RCPlayerData.Instance.pIsMusic;
        set => GameCtl = With(GameCtl, 0, RCPlayerData.Instance.pIsMusic = value);
    }

    [XmlIgnore]
    public bool IsSoundOpen
    {
        get => RCPlayerData.Instance.pIsSound;
        set => GameCtl = With(GameCtl, 1, RCPlayerData.Instance.pIsSound = value);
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

    /// <summary>On a new day there is a reward again, and after the seventh one a new week; tells whether it is one.</summary>
    public bool StartDay()
    {
        var now = World.Current.Date();
        if (now.Date == DLDailyTime.Date) return false;
        DLDailyTime = now;
        FirstActivityAction();
        SecondActivityAction();
        if (DailyDayCheck(LastDay)) DailySevenClean();
        DailyFlagClean();
        return true;
    }

    public bool ActivityIndexControl(int index) => Has(ActivityControl, index);

    public void ActivityIndexAdd(int index, bool flag)
    {
        if (flag) ActivityControl |= 1 << index;
    }

    public void ActivityIndexClean() => ActivityControl = 0;

    public void ExecuteEndlessTask() => Log.Error("Don't use!");

    /// <summary>The first key, 0 for an empty map.</summary>
    public int FirstKey(IEnumerable<KeyValuePair<int, int>> dic) => dic.FirstOrDefault().Key;
}
