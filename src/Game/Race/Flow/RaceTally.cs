namespace FiveLanes.Game;

/// <summary>What the player brings in during a race. It stays until the next one begins: the result page pays it.</summary>
public sealed class RaceTally : SingletonNoMono<RaceTally>
{
    /// <summary>Metres driven until the finish, sideways and up included.</summary>
    public float pDistance { get; set; }

    public int pCoin { get; private set; }
    public int pFruit { get; set; }

    /// <summary>The fruit contest is won.</summary>
    public bool pIsFruitPass { get; set; }

    // Tasks of the endless race
    public int pTaskCount { get; set; }
    public int pTaskCoin { get; set; }
    public int pTaskDiamond { get; set; }

    /// <summary>What this race adds to the day's counters, each of them with at least 0.</summary>
    public Dictionary<EGlobalResetDayInfo, int> pDicDayInfo { get; } = [];

    /// <summary>A race begins.</summary>
    public void Reset()
    {
        pDistance = 0;
        pCoin = pFruit = pTaskCount = pTaskCoin = pTaskDiamond = 0;
        pIsFruitPass = false;
        foreach (var item in Enum.GetValues<EGlobalResetDayInfo>()) pDicDayInfo[item] = 0;
    }

    /// <summary>Who begins an endless race anew keeps what the way brought, but nothing for its tasks.</summary>
    public void GiveUpTasks() => pTaskCount = pTaskCoin = pTaskDiamond = 0;

    public void PickCoinNum(int num) => pCoin += Math.Abs(num);

    /// <summary>Counts for the daily tasks.</summary>
    public void PlusDayInfo(EGlobalResetDayInfo item, int num = 1) => pDicDayInfo[item] = pDicDayInfo.GetValueOrDefault(item) + num;
}
