namespace FiveLanes.Game;

/// <summary>
/// What "config.xml" keeps: the runner game's progress and the switches that both games share. The properties stand in the order
/// of the file. New ones belong in <see cref="PlayerData"/>, the one that is in use: at each start, lists and maps here
/// get the entries that only a new record has, and numbers below 0 begin anew.
/// </summary>
public partial class LocalSetting
{
    /// <summary>A moment from which time is counted. One that is still to come was written while the device's clock was ahead, and counts as now.</summary>
    static DateTime Passed(ref DateTime moment)
    {
        var now = World.Current.Date();
        return moment = moment < now ? moment : now;
    }

    public int id { get; set; }
    public string? lastOfflineTime { get; set; }
    /// <summary>Older prop id to count.</summary>
    public Dictionary<int, int> PropDataInfo { get; set; } = [];
    /// <summary>Stage to state: 0 locked, 1 open, 2 and 3 cleared with that many stars.</summary>
    public Dictionary<int, int> PassInfo { get; set; } = [];
    /// <summary>Stage to the stars already paid out.</summary>
    public Dictionary<int, int> PassStar { get; set; } = [];
    /// <summary>Stage to 1 once its gifts were handed out.</summary>
    public Dictionary<int, int> VictoryGiftPack { get; set; } = [];
    public int LastLevelGamePass { get; set; }
    public int curUnlockPass { get; set; }
    public int curGamePass { get; set; }
    public int MaxPassCount { get; set; }
    public List<int> HighScores { get; set; } = [];
    public List<int> Rank { get; set; } = [];
    /// <summary>Guide group to "finished".</summary>
    public Dictionary<int, int> GuideGroup { get; set; } = [];
    /// <summary>Finished single steps of the guide.</summary>
    public List<int> FinishedGuides { get; set; } = [];
    public int VortanBought { get; set; }
    public int curRoleID { get; set; }
    public int curVehicleID { get; set; }
    /// <summary>The best of the endless runs.</summary>
    public int curScore { get; set; }
    /// <summary>Role to state bits; bit 0 is "unlocked".</summary>
    public Dictionary<int, int> RoleStateDic { get; set; } = [];
    public Dictionary<int, int> RoleLevelDic { get; set; } = [];
    public Dictionary<int, int> VehicleStateDic { get; set; } = [];
    public Dictionary<int, int> VehicleLevelDic { get; set; } = [];
    public int curPetId { get; set; }
    /// <summary>Pet to state bits: 0 is "unlocked", n is "skill n unlocked".</summary>
    public Dictionary<int, int> PetStateDic { get; set; } = [];
    public Dictionary<int, int> PetExpDic { get; set; } = [];
    public Dictionary<int, int> PetFoodDic { get; set; } = [];
    public int AwardStars { get; set; }
    public int FinishDLGuide { get; set; }
    public int FinishJumpMenu { get; set; }
    public int FirstLottery { get; set; }
    public int FinishGasHint { get; set; }
    public int PlaySelectPanelStar { get; set; }
    public int GameMode { get; set; }
    /// <summary>Bit 0: music, bit 1: sound, bit 2: places of the battle buttons.</summary>
    public int GameCtl { get; set; }
    /// <summary>Rewards taken: bits 0 to 6 for day 1 to 7, bit 8 for today.</summary>
    public int DailyRegistration { get; set; }
    /// <summary>When stamina was last added.</summary>
    public DateTime EngeryTime { get => Passed(ref field); set; }
    public DateTime WOPackTime { get; set; }
    public DateTime WOSilentTime { get; set; }
    /// <summary>Present to the day on which it was last taken, counted from the first of all days.</summary>
    public Dictionary<int, int> SpecialPacks { get; set; } = [];
    public DateTime MMPackTime { get; set; }
    public DateTime EGPackTime { get; set; }
    /// <summary>Day of the daily tasks.</summary>
    public DateTime DailyTaskTime { get; set; }
    /// <summary>Beginning of the week of <see cref="SegmentRanking"/>.</summary>
    public DateTime RankingTime { get => Passed(ref field); set; }
    public List<string> PigAwardsTime { get; set; } = [];
    /// <summary>-1 lets the game choose.</summary>
    public int QualityLevel { get; set; }
    /// <summary>Day to state: 0 not yet open, 1 can be taken, 2 taken.</summary>
    public Dictionary<int, int> FirstActivityStateDic { get; set; } = [];
    public DateTime LandFirstActivtyGameTimeStart { get; set; }
    /// <summary>0 nothing, 1 done, 2 reward taken.</summary>
    public int LandSecondActivtyStata { get; set; }
    public int LandThirdActivtyStata { get; set; }
    public Dictionary<int, int> FifthActivityStateDic { get; set; } = [];
    /// <summary>Seconds played in all.</summary>
    public float LandFifthActivtyGameTime { get; set; }
    /// <summary>Prop to count, currencies too.</summary>
    public Dictionary<int, int> DLPropDataInfo { get; set; } = [];
    public DateTime DLDailyTime { get; set; }
    public Dictionary<int, int> DLShopIDDict { get; set; } = [];
    public Dictionary<int, int> GameBuyDict { get; set; } = [];
    public int AutomaticChooseRole { get; set; }
    /// <summary>Golden egg to state: 0 closed, 1 ready, 2 taken.</summary>
    public Dictionary<int, int> DL0ActivityInfoData { get; set; } = [];
    public DateTime DL0ActivityTime { get; set; }
    public DateTime EggTime { get => Passed(ref field); set; }
    public int Egg_updateNextTime { get; set; }
    public DateTime DL1ActivityTime { get; set; }
    public int DL1ActivityFreeState { get; set; }
    public Dictionary<int, int> DL2ActivityInfoData { get; set; } = [];
    /// <summary>Stage to the bits of its finished tasks.</summary>
    public Dictionary<int, int> TaskInfo { get; set; } = [];
    public Dictionary<int, int> DailyTaskInfo { get; set; } = [];
    public Dictionary<int, int> DailyTaskState { get; set; } = [];
    public Dictionary<int, int> GrowTaskInfo { get; set; } = [];
    public Dictionary<int, int> GrowTaskState { get; set; } = [];
    public Dictionary<int, int> EndlessRanking { get; set; } = [];
    /// <summary>First the best endless run of the week.</summary>
    public List<int> SegmentRanking { get; set; } = [];
    public List<int> GrowUpRanking { get; set; } = [];
    public int LevelGameCount { get; set; }
    public Dictionary<int, int> ShowLevelCard { get; set; } = [];
    public string Name { get; set; } = "";
    public string Head { get; set; } = "";
    public int GrowUpLevel { get; set; }
    public int GameLogin { get; set; }
    public int GameLoginDay { get; set; }
    public int GameLoginYear { get; set; }
    public uint PhoneNumber { get; set; }
    public string? UserId { get; set; }
    public Dictionary<string, int> UIFirstShow { get; set; } = [];
    public int DropC_Act { get; set; }
    public int Random_Act { get; set; }
    /// <summary>1 once the gift for following the official account was given.</summary>
    public int WeChatGift { get; set; }
    /// <summary>0 never shown, 1 shown, 2 went to the account's page.</summary>
    public int OfficialPanelOut { get; set; }
    public int SignCount { get; set; }
    public bool DollGameTip { get; set; }
}
