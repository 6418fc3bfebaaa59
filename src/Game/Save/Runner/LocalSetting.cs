namespace FiveLanes.Game;

/// <summary>
/// The one record of "config.xml": the runner game's progress and the switches that both games share. The properties stand
/// in the order of the file.
/// </summary>
public sealed partial class LocalSetting
{
    /// <summary>Not read from the file: what lies there is kept aside by the first save.</summary>
    internal bool IsNew = true;

    public int id { get; set; }
    public string? lastOfflineTime { get; set; }
    /// <summary>Older prop id to count.</summary>
    public Dictionary<int, int> PropDataInfo { get; set; } = [];
    /// <summary>Stage to state: 0 locked, 1 open, 2 and 3 cleared with so many stars.</summary>
    public Dictionary<int, int> PassInfo { get; set; } = [];
    /// <summary>Stage to the stars already paid out.</summary>
    public Dictionary<int, int> PassStar { get; set; } = [];
    public Dictionary<int, int> VictoryGiftPack { get; set; } = [];
    public int LastLevelGamePass { get; set; }
    public int curUnlockPass { get; set; }
    public int curGamePass { get; set; }
    public int MaxPassCount { get; set; }
    public List<int> HighScores { get; set; } = [];
    public List<int> Rank { get; set; } = [];
    public Dictionary<int, int> GuideGroup { get; set; } = [];
    public List<int> FinishedGuides { get; set; } = [];
    public int VortanBought { get; set; }
    public int curRoleID { get; set; }
    public int curVehicleID { get; set; }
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
    public int GameCtl { get; set; }
    public int DailyRegistration { get; set; }
    public string EngeryTime { get; set; } = "";
    public string WOPackTime { get; set; } = "";
    public string WOSilentTime { get; set; } = "";
    public Dictionary<int, int> SpecialPacks { get; set; } = [];
    public string MMPackTime { get; set; } = "";
    public string EGPackTime { get; set; } = "";
    public string DailyTaskTime { get; set; } = "";
    public string RankingTime { get; set; } = "";
    public List<string> PigAwardsTime { get; set; } = [];
    public int QualityLevel { get; set; }
    public Dictionary<int, int> FirstActivityStateDic { get; set; } = [];
    public string LandFirstActivtyGameTimeStart { get; set; } = "";
    public int LandSecondActivtyStata { get; set; }
    public int LandThirdActivtyStata { get; set; }
    public Dictionary<int, int> FifthActivityStateDic { get; set; } = [];
    public float LandFifthActivtyGameTime { get; set; }
    /// <summary>Runner prop id to count.</summary>
    public Dictionary<int, int> DLPropDataInfo { get; set; } = [];
    public string DLDailyTime { get; set; } = "";
    public Dictionary<int, int> DLShopIDDict { get; set; } = [];
    public Dictionary<int, int> GameBuyDict { get; set; } = [];
    public int AutomaticChooseRole { get; set; }
    public Dictionary<int, int> DL0ActivityInfoData { get; set; } = [];
    public string DL0ActivityTime { get; set; } = "";
    public string EggTime { get; set; } = "";
    public int Egg_updateNextTime { get; set; }
    public string DL1ActivityTime { get; set; } = "";
    public int DL1ActivityFreeState { get; set; }
    public Dictionary<int, int> DL2ActivityInfoData { get; set; } = [];
    public Dictionary<int, int> TaskInfo { get; set; } = [];
    public Dictionary<int, int> DailyTaskInfo { get; set; } = [];
    public Dictionary<int, int> DailyTaskState { get; set; } = [];
    public Dictionary<int, int> GrowTaskInfo { get; set; } = [];
    public Dictionary<int, int> GrowTaskState { get; set; } = [];
    public Dictionary<int, int> EndlessRanking { get; set; } = [];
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
    public int WeChatGift { get; set; }
    public int OfficialPanelOut { get; set; }
    public int SignCount { get; set; }
    public bool DollGameTip { get; set; }
}
