using FiveLanes.Game;

namespace FiveLanes.Kills;

/// <summary>Buys helpers, drivers, vehicles and their levels, signs in, and takes the present for newcomers.</summary>
sealed class RacingCustomer : Customer
{
    const int Coin = (int)EGlobalPropID.Coin, Diamond = (int)EGlobalPropID.Diamond, Present = 15;

    static RCPlayerData Player => RCPlayerData.Instance;

    static IEnumerable<CMShopData> Helpers => CMShopData.dataMap.Values.Where(row => row.type == 5);
    static IEnumerable<CMShopData> Drivers => CMShopData.dataMap.Values.Where(row => row.type == 2);

    public override void Begin()
    {
        Player.Load();
        Player.AddAll(Coin, 1_000_000);
        Player.AddAll(Diamond, 10_000);
        Player.pIsFirstGame = false;
        Player.Save();
    }

    public override void Act(Random chance)
    {
        const string goods = "Content/Scrolls/{0}/Viewport/Content/Item{1}/BtnBuy";
        switch (chance.Next(20))
        {
            case < 7: Press<CMShopPanel>("Content/Btns/Prop", string.Format(goods, "Prop", chance.Next(51, 55))); break;
            case < 8: Press<CMShopPanel>(string.Format(goods, "Gift", Present)); break;
            case < 9: Press<CMShopPanel>("Content/Btns/Role", string.Format(goods, "Role", chance.Next(21, 23))); break;
            case < 16:
                var turns = Enumerable.Repeat("Content/BtnRight", chance.Next(3));
                Press<CMCarPanel>([.. turns, "CMUICarInfo/BtnBuy", $"CMUICarInfo/BG/CarInfo/item{chance.Next(4)}/BtnBuy"]);
                break;
            default:
                Sleep();
                Press<CMSignPanel>("Content/BtnSign");
                break;
        }
    }

    public override string Worth()
    {
        Player.Load();
        Dictionary<int, int> worth = new() { [Coin] = Player.GetPropNum(Coin), [Diamond] = Player.GetPropNum(Diamond) };
        foreach (var row in Helpers)
        {
            var (helper, count) = row.getItem.First();
            worth[row.costItem] += row.costValue / count * Player.GetPropNum(helper);
        }
        foreach (var row in Drivers)
            if (Player.GetRoleUnlock(row.getItem.Keys.First())) worth[row.costItem] += row.costValue;
        foreach (var car in CMCarData.dataMap.Values.Where(car => car.pUpCost.Count > 0))
        {
            if (car.pBuyCost != "" && Player.GetUnLockCar(car.id)) Add(car.pBuyCost);
            var levels = Player.GetCMCarBase(car.id);
            foreach (var (attribute, first) in new[] { car.pMinSpeedLvl, car.pMinAcceLvl, car.pMinNO2Lvl, car.pMinDefLvl }.Index())
                for (var level = first; level < levels[attribute]; level++) Add(car.pUpCost[level]);
        }
        for (var day = 0; day < Player.pSignCount; day++)
            foreach (var (item, count) in CMSignData.dataMap[day < 7 ? day + 1 : 11 + day % 7].pGetItem)
                Given(item, count);
        if (Player.GetShopLimit(Present) == 1)
            foreach (var (item, count) in CMShopData.dataMap[Present].getItem) Given(item, count);
        return $"racing: {worth[Coin]} coins, {worth[Diamond]} diamonds";

        void Given(int item, int count)
        {
            if (worth.ContainsKey(item)) worth[item] -= count;
            else if (Helpers.FirstOrDefault(row => row.getItem.ContainsKey(item)) is { } row) worth[row.costItem] -= row.costValue / row.getItem[item] * count;
        }

        void Add(string price)
        {
            var amount = Amount.Parse(price);
            worth[amount.Id] += amount.Count;
        }
    }
}
