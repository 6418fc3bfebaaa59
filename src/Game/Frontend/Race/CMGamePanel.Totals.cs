namespace FiveLanes.Game;

// What the race has brought in so far, for its pages. It is counted where it happens, see RaceTally, whether or not this page shows.
public sealed partial class CMGamePanel
{
    static RaceTally Tally => RaceTally.Instance;

    /// <summary>Metres driven until the finish.</summary>
    public float pDistance => Tally.pDistance;

    public int pCoin => Tally.pCoin;
    public int pFruit { get => Tally.pFruit; set => Tally.pFruit = value; }

    /// <summary>The fruit contest is won.</summary>
    public bool pIsFruitPass { get => Tally.pIsFruitPass; set => Tally.pIsFruitPass = value; }

    // Tasks of the endless race, and what they have brought
    public int pTaskCount { get => Tally.pTaskCount; set => Tally.pTaskCount = value; }
    public int pTaskCoin { get => Tally.pTaskCoin; set => Tally.pTaskCoin = value; }
    public int pTaskDiamond { get => Tally.pTaskDiamond; set => Tally.pTaskDiamond = value; }

    /// <summary>What this race adds to the day's counters.</summary>
    public IReadOnlyDictionary<EGlobalResetDayInfo, int> pDicDayInfo => Tally.pDicDayInfo;

    /// <summary>Counts for the daily tasks.</summary>
    public void PlusDayInfo(EGlobalResetDayInfo item, int num = 1) => Tally.PlusDayInfo(item, num);

    public void PickCoinNum(int num) => Tally.PickCoinNum(num);
}
