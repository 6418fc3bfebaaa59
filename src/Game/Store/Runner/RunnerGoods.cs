namespace FiveLanes.Game;

/// <summary>What goods of <see cref="DLShopData"/> are for this player: nobody pays for a driver twice, alone or in a pack.</summary>
static class RunnerGoods
{
    static DataCenter Data => DataCenter.Instance;

    /// <summary>There is nothing more to get.</summary>
    public static bool IsOwned(int goods) =>
        Data.PlayerData.DLShopIDDict.GetValueOrDefault(goods) == 1 || DLShopData.dataMap[goods].getItem.Keys.All(Data.RoleDataHandle.CheckStateUnlock);

    /// <summary>A pack costs less by what the drivers cost that the player has.</summary>
    public static int Price(int goods)
    {
        var row = DLShopData.dataMap[goods];
        var owned = RoleData.dataMap.Values.Where(role =>
            role.costType == row.costItem && row.getItem.ContainsKey(role.id) && Data.RoleDataHandle.CheckStateUnlock(role.id));
        return Math.Max(0, row.costValue - owned.Sum(role => role.costValue));
    }
}
