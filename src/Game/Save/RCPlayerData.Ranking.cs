namespace FiveLanes.Game;

// The leaderboard of the endless race: a hundred made-up rivals who get better each day.
public sealed partial class RCPlayerData
{
    public void InitListRank() { }

    /// <summary>A day's growth of the rivals' scores.</summary>
    public void RefreshRank() { }

    /// <summary>
    /// The rows to show, position to score|name, with the player's own under the key -1.
    /// </summary>
    /// <param name="rank">The player's place, 1000 when not on the board.</param>
    public OrderedDictionary<int, string> GetRankTop20(out int rank)
    {
        rank = 1000;
        return [];
    }

    /// <summary>The score at a position of the board.</summary>
    public int GetRankRecord(int rankVal) => Get(pListRank, rankVal, 1, "没有该排名信息 排名id=");

    /// <summary>Starts the time until the next award, and saves.</summary>
    public void ResetRankAwardTime() { }
}
