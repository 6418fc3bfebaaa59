namespace FiveLanes.Game;

/// <summary>Shop rows that are paid with presses of their button. How many are left is kept in the preferences.</summary>
static class ShopPresents
{
    const int Pair = 13, Newcomer = 15;

    /// <summary>Presses that a present takes, when it is more than one.</summary>
    static readonly Dictionary<int, int> Presses = new() { [Pair] = 2, [32] = 2, [34] = 2, [35] = 3 };

    static readonly Dictionary<int, Dictionary<int, int>> Things = new()
    {
        [11] = new() { [20003] = 3, [20016] = 2, [20024] = 3, [20002] = 3 },
        [12] = new() { [20016] = 5, [20003] = 5, [20005] = 50, [20004] = 6000 },
        [Pair] = new() { [2101] = 1, [3101] = 1 },
        [14] = new() { [20016] = 3, [20003] = 2, [20005] = 60, [20002] = 2 },
        [Newcomer] = new() { [20004] = 1000, [20002] = 2 },
        [22] = new() { [3101] = 1 },
        [23] = new() { [4101] = 1 },
        [31] = new() { [20004] = 10000 },
        [32] = new() { [20004] = 22000 },
        [33] = new() { [20005] = 100 },
        [34] = new() { [20005] = 220 },
        [35] = new() { [20005] = 350 },
        [41] = new() { [20006] = 12 },
        [51] = new() { [20003] = 2 },
    };

    static string Key(int id) => $"ID_{id}";

    static int Left(int id) => World.Current.Preferences.GetInt(Key(id), Presses.GetValueOrDefault(id, 1));

    /// <summary>Text that tells how to get a row; null leaves the row's text.</summary>
    public static string? Hint(int id) => id switch
    {
        Pair when World.Current.Preferences.GetInt(Key(id)) != 0 => "",
        Newcomer => RCPlayerData.Instance.GetShopLimit(id) == 1 ? "" : "点击获得",
        11 or 12 or Pair or 14 or 31 or 32 or 33 or 34 or 35 or 41 or 51 => $"观看{Left(id)}次广告获得",
        _ => null,
    };

    /// <summary>True when this press brought the present.</summary>
    public static bool Press(int id)
    {
        if (!Things.TryGetValue(id, out var things)) return false;
        var store = World.Current.Preferences;
        if (Left(id) > 1)
        {
            store.Set(Key(id), Left(id) - 1);
            return false;
        }
        Purse.Give(things, () =>
        {
            if (id is Pair or Newcomer) RCPlayerData.Instance.SetShopLimit(id);
        });
        // The count begins anew when the present is saved, not before: a game that is killed in between costs the player nothing. The pair
        // comes only once.
        if (id != Pair && Presses.TryGetValue(id, out var presses)) store.Set(Key(id), presses);
        return true;
    }
}
