using FiveLanes.Game;

namespace FiveLanes.Kills;

/// <summary>Buys helpers, drivers, levels and pet food, signs in, and runs.</summary>
sealed class RunnerCustomer : Customer
{
    const int Gold = RunnerProp.Gold, Diamond = RunnerProp.Diamond, Cake = 54004;

    /// <summary>Task that counts the coins of all runs.</summary>
    const int CoinTask = 201;

    static PlayerData Player => DataCenter.Instance.PlayerData;

    public override void Begin()
    {
        (Player.DLPropDataInfo[Gold], Player.DLPropDataInfo[Diamond]) = (100_000, 10_000);
        DailyTaskManager.Instance.Renew();
        Player.SaveConfigData();
    }

    public override void Act(Random chance)
    {
        const string goods = "Content/Board/ShopScroll/Content/GoodsItem{0}/CostBtn", helpers = "PropContent/PropList/MiddleScroll/Content/GoodsItem{0}/CostBtn";
        switch (chance.Next(24))
        {
            case < 10: Press<DLPassSelectProp>(string.Format(helpers, chance.Next(61, 65))); break;
            case < 13: Press<DLShopPanel>("Content/Board/Pages/RolePage", string.Format(goods, chance.GetItems([21, 23, 24, 25], 1)[0])); break;
            case < 16: Press<CharacterPanel>("GrowUpBtn"); break;
            case < 19: Press<PetPanel>($"Foods/FoodItem{Cake}/FoodBtn"); break;
            case < 23:
                Sleep();
                Press<DailyPanel>("Close");
                Press<DLDailyPanel>("Content/SureBtn");
                break;
            default: Run(chance); break;
        }
    }

    static void Run(Random chance)
    {
        GameStateManager.Instance.ChangeGS<GSEndless>();
        Until(() => GameStateManager.Instance.pCurrentGS is GSEndless && !GameSceneManager.Instance.IsLoading);
        GameData.Instance.Spec_Coin += chance.Next(50);
        if (chance.Next(2) == 0) Press<DLFailurePanel>("BtnList/BackBtn");
        else GameStateManager.Instance.ChangeGS<GSMain>();
        Until(() => GameStateManager.Instance.pCurrentGS is GSMain && !GameSceneManager.Instance.IsLoading);
    }

    public override string Worth()
    {
        var data = DataCenter.Instance;
        Dictionary<int, int> worth = new() { [Gold] = Player.GetPropNum(Gold), [Diamond] = Player.GetPropNum(Diamond) };
        void Add(int currency, int value)
        {
            if (currency != 0) worth[currency] += value;
        }
        foreach (var row in DLShopData.dataMap.Values.Where(row => row.type == 6)) Add(row.costItem, row.costValue * Player.GetPropNum(row.getItem.Keys.First()));
        foreach (var role in RoleData.dataMap.Values)
        {
            if (data.RoleDataHandle.CheckStateUnlock(role.id)) Add(role.costType, role.costValue);
            for (var level = 2; level <= data.RoleDataHandle.GetLevel(role.id); level++)
                foreach (var (currency, price) in RoleLevelData.dataMap[role.id + level - 1].needCondition) Add(currency, price);
        }
        var cake = PetFoodData.dataMap[Cake];
        Add(cake.costID, cake.costValue * (data.PetDataHandle.PetFoodDic[Cake] + data.PetDataHandle.LevelDic.Values.Sum() / cake.expAdd));
        Add(Gold, -Player.GrowTaskInfo.GetValueOrDefault(CoinTask));

        // Whole weeks of rewards can't be told from none.
        Dictionary<int, int> week = new() { [Gold] = 0, [Diamond] = 0 };
        for (var day = 0; day < 7; day++)
        {
            var (prop, count) = DL7DaysData.dataMap[day + 1].reward.First();
            var price = DLShopData.dataMap.Values.FirstOrDefault(row => row.type == 6 && row.getItem.ContainsKey(prop));
            var (currency, value) = price == null ? (prop, count) : (price.costItem, price.costValue * count);
            if (!week.ContainsKey(currency)) continue; // stamina comes back by itself
            week[currency] += value;
            if (Player.DailyDayCheck(day)) Add(currency, -value);
        }
        return $"runner: {worth[Gold] % week[Gold]} coins, {worth[Diamond] % week[Diamond]} diamonds";
    }
}
