namespace FiveLanes.Game;

/// <summary>
/// Gives stamina and the online award as real time goes by, also in a pause, and keeps what menus and races share until the
/// program ends.
/// </summary>
public sealed partial class ActivityOnlineCtl : MonoSingleton<ActivityOnlineCtl>
{
    /// <summary>Seconds for a point of stamina.</summary>
    const float mPhyTotalCount = 1800;

    /// <summary>How far the scores of <see cref="RecordRank"/> lie above the player's.</summary>
    const int mMinPlusScore = 100000, mMaxPlusScore = 500000;

    /// <summary>Difficulty of the coming race, from 0.</summary>
    public int pLevelDiffculty { get; set; }

    /// <summary>A race has been loaded since the start.</summary>
    public bool pIsGameBack { get; set; }

    /// <summary>Pages pause time as they do in a race.</summary>
    public bool pIsGame { get; set; }

    public int pMaxLevel { get; set; } = 15;

    /// <summary>The level page shows new experience or a new difficulty; its buttons do nothing meanwhile.</summary>
    public bool pIsDifDegreeEft { get; set; }

    /// <summary>Up to five characters that the seller sends for the gift page.</summary>
    public string AddChars
    {
        get;
        set
        {
            field = value;
            (AddCharsFirst, AddCharsSecond, AddCharsThird, AddCharsFourth, AddCharsFifth) = (At(0), At(1), At(2), At(3), At(4));

            string At(int place) => place < value.Length ? value[place].ToString() : "";
        }
    } = "";

    // The same one by one; each can be changed by itself.
    public string AddCharsFirst { get; set; } = "";
    public string AddCharsSecond { get; set; } = "";
    public string AddCharsThird { get; set; } = "";
    public string AddCharsFourth { get; set; } = "";
    public string AddCharsFifth { get; set; } = "";

    // Boosts for one race
    public bool pTempUpMaxSpeed { get; set; }
    public bool pTempDoubleCoin { get; set; }
    public bool pTempShield { get; set; }
    public bool pTempPlusTime { get; set; }

    /// <summary>The present online award can be taken.</summary>
    public bool pIsGetOnLineAward => IsAwardLeft && RCPlayerData.Instance.pOnLineAward <= 0;

    bool IsAwardLeft => RCPlayerData.Instance.pOnLineAwardIndex < pOnLineTimeSplit.Length;

    /// <summary>Of each of the day's online awards: seconds from it to the next, and its diamonds. The first takes as long as the second.</summary>
    public float[] pOnLineTimeSplit { get; } = [300, 600, 900, 1200];
    public int[] pAwardItemNum { get; } = [2, 4, 6, 8];

    /// <summary>What a number of races in a day brings on a holiday: races, item and its number. Each day offers one of them.</summary>
    public string[] pHolidayGameAward { get; } = ["2|20004|200", "3|20004|300", "4|20004|500", "5|20005|10", "6|20005|20"];

    /// <summary>Seconds until the next point of stamina.</summary>
    public float pPhyTime => mPhyDue - TimeManager.realtimeSinceStartup;

    // The time at which it is due. Counting down in a hundred thousand small steps would lose seconds.
    float mPhyDue = TimeManager.realtimeSinceStartup + mPhyTotalCount;

    public void ResetTempData() => pTempUpMaxSpeed = pTempDoubleCoin = pTempShield = pTempPlusTime = false;

    protected override void Update()
    {
        var pd = RCPlayerData.Instance;
        if (pPhyTime <= 0)
        {
            mPhyDue = TimeManager.realtimeSinceStartup + mPhyTotalCount;
            AddStamina(pd);
        }
        if (IsAwardLeft && !pIsGetOnLineAward) pd.pOnLineAward -= TimeManager.unscaledDeltaTime;
    }

    static void AddStamina(RCPlayerData pd)
    {
        const int stamina = (int)EGlobalPropID.Physical;
        if (pd.GetPropNum(stamina) < GlobalInitValue.pPhy) Purse.Give(new() { [stamina] = 1 });
    }

    /// <summary>Makes up better scores than the player's, with their places from the lowest, 0.</summary>
    public Dictionary<int, int> RecordRank(int score, int itemNum)
    {
        var scores = new SortedSet<int>();
        do scores.Add(RandomHelper.GetRandom(score + mMinPlusScore, score + mMaxPlusScore));
        while (scores.Count < itemNum);
        return scores.Select(KeyValuePair.Create).ToDictionary();
    }

    /// <summary>The countdown of the online award is saved only here and with the record's other changes.</summary>
    public override void OnApplicationQuit()
    {
        RCPlayerData.Instance.Save();
        base.OnApplicationQuit();
    }
}
