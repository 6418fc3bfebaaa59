namespace FiveLanes.Game;

/// <summary>Ownership and price of <see cref="DLShopData"/> for this player: nobody pays twice for a driver, alone or in a pack.</summary>
static class RunnerGoods
{
    static DataCenter Data => DataCenter.Instance;

    /// <summary>The player has everything that it gives.</summary>
    public static bool IsOwned(int goods) =>
        Data.PlayerData.DLShopIDDict.GetValueOrDefault(goods) == 1 || DLShopData.dataMap[goods].getItem.Keys.All(Data.RoleDataHandle.CheckStateUnlock);

    /// <summary>The price of a pack is lower by the price of each driver that the player already has.</summary>
    public static int Price(int goods)
    {
        var row = DLShopData.dataMap[goods];
        var owned = RoleData.dataMap.Values.Where(role =>
            role.costType == row.costItem && row.getItem.ContainsKey(role.id) && Data.RoleDataHandle.CheckStateUnlock(role.id));
        return Math.Max(0, row.costValue - owned.Sum(role => role.costValue));
    }
}
