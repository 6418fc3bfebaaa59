namespace FiveLanes.Game;

/// <summary>Prices of <see cref="CMShopData"/> for this player: nobody pays twice for a driver, alone or in a pack.</summary>
static class ShopPrice
{
    /// <summary>A pack of drivers of whom only one is missing costs what he costs alone.</summary>
    public static Amount Of(CMShopData goods)
    {
        var (record, items) = (RCPlayerData.Instance, goods.getItem.Keys);
        var isPackOfDrivers = items.Count > 1 && !items.Any(record.IsPropInfo);
        if (isPackOfDrivers && items.Where(driver => !record.GetRoleUnlock(driver)).ToArray() is [var last])
            goods = CMShopData.dataMap.Values.FirstOrDefault(other => other.getItem.Count == 1 && other.getItem.ContainsKey(last), goods);
        return new(goods.costItem, goods.costValue);
    }

    /// <summary>The player has all of it, and can't have it twice: drivers and vehicles.</summary>
    public static bool IsOwned(CMShopData goods)
    {
        var (record, items) = (RCPlayerData.Instance, goods.getItem.Keys);
        return items.Count > 0 && items.All(id => record.IsPropInfo(id) ? record.IsCarInfo(id) && record.GetUnLockCar(id) : record.GetRoleUnlock(id));
    }
}
