namespace FiveLanes.Game;

/// <summary>Prices of <see cref="CMShopData"/> for this player: nobody pays twice for a driver, alone or in a pack.</summary>
static class ShopPrice
{
    /// <summary>A pack of drivers of whom only one is missing costs what he costs alone.</summary>
    public static Amount Of(CMShopData goods)
    {
        var record = RCPlayerData.Instance;
        if (goods.getItem.Count > 1 && !goods.getItem.Keys.Any(record.IsPropInfo) && goods.getItem.Keys.Where(driver => !record.GetRoleUnlock(driver)).ToArray() is [var last])
            goods = CMShopData.dataMap.Values.FirstOrDefault(other => other.getItem.Count == 1 && other.getItem.ContainsKey(last), goods);
        return new(goods.costItem, goods.costValue);
    }
}
