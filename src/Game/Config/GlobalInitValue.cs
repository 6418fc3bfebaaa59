namespace FiveLanes.Game;

/// <summary>Fixed values of the racing game's player record.</summary>
public static class GlobalInitValue
{
    /// <summary>Free revives at the start.</summary>
    public const int pReborn = 1;

    /// <summary>Coins, diamonds and stamina of the edition in which everything is open.</summary>
    public const int pBTMoney = 9000000;

    public const int pCoin = 200;

    /// <summary>Stamina at the start, and as far as it grows back by itself.</summary>
    public const int pPhy = 30;

    /// <summary>How many level entries the record holds.</summary>
    public const int pMaxLevelDataIndex = 30;

    // The rivals' scores on the endless race's leaderboard: drawn from min to max - 1, growing daily up to the top.
    public const int pMinRankScore = 20000, pMaxRankScore = 60000, pMaxRankTopScore = 90000;

    /// <summary>Most rows that the leaderboard shows.</summary>
    public const int pMaxRankItem = 20;

    /// <summary>Experience for a won race, by difficulty from 0.</summary>
    public static readonly int[] pWinLevelExp = [10, 100, 1000, 10000, 20000];

    /// <summary>Experience that each difficulty rank needs, rising.</summary>
    public static readonly int[] pLevelRankNeedExp = [10, 300, 5000, 70000, 200000];

    /// <summary>id:count for a new best rank on the endless leaderboard: one for each ten ranks, best first.</summary>
    public static readonly string[] pEndlessRankUpAward =
        ["20005:20", "20005:10", "20005:5", "20005:2", "20004:200", "20004:100", "20004:50", "20004:30", "20004:25", "20004:20"];
}
