namespace FiveLanes.Game.Tests;

/// <summary>The runner game's shop, activities and rewards: what they take and give.</summary>
public sealed class RunnerShopTests : RunningGame
{
    const int Gold = 20004, Diamond = 20005, Egg = 20015;

    static PlayerData Player => DataCenter.Instance.PlayerData;
    static int Own(int prop) => Player.GetPropNum(prop);
    static T Page<T>() where T : UIBoxBase => UIManager.Instance.GetUIPage<T>()!;

    [Fact]
    public void The_shop_sells_heroes_once_alone_or_together()
    {
        StartGame();
        const string goods = "Content/Board/ShopScroll/Content/GoodsItem";
        Player.DLPropDataInfo[Gold] = DLShopData.dataMap[24].costValue + DLShopData.dataMap[25].costValue;
        var shop = Open<DLShopPanel>(DLShopPage.RolePage);
        Press(shop, $"{goods}24/CostBtn");
        Assert.Equal((true, false, true), (Shows(shop, $"{goods}24/costHadGet"), Shows(shop, $"{goods}24/CostBtn"), Shows(shop, $"{goods}13/CostBtn")));
        Press(shop, $"{goods}25/CostBtn");
        Assert.Equal((0, true), (Own(Gold), Shows(shop, $"{goods}13/costHadGet")));
        Assert.All([2101, 3101], role => Assert.True(DataCenter.Instance.RoleDataHandle.CheckStateUnlock(role)));

        Press(shop, "Content/Board/Pages/EnergyPage");
        Assert.Null(shop.Object.Find(goods + 13));
        Press(shop, $"{goods}41/CostBtn");
        Assert.Contains("金币不足", Tip);
    }

    [Fact]
    public void Goods_for_real_money_come_with_their_own_payment()
    {
        StartGame();
        (DLShopData.dataMap[31].spill, DLShopData.dataMap[32].spill) = (true, true);
        PaymentData.dataMap = new() { [4] = new() { id = 4, OrderInfo = "code" } };
        const string block = "Content/FirstBg";
        var shop = Open<DLShopPanel>(DLShopPage.PropPage);
        Press(shop, "Content/Board/ShopScroll/Content/GoodsItem31/CostBtn");
        shop.onPurchaseSuccessed((int)EIAPAction.GoldBigPackage);
        Assert.Equal((0, true), (Own(Gold), Shows(shop, block)));
        shop.onPurchaseSuccessed((int)EIAPAction.GoldSmallPackage);
        shop.onPurchaseSuccessed((int)EIAPAction.GoldSmallPackage);
        Assert.Equal((DLShopData.dataMap[31].getItem[Gold], false), (Own(Gold), Shows(shop, block)));
    }

    [Fact]
    public void Eggs_get_ready_one_after_the_other_and_begin_anew_each_day()
    {
        StartGame();
        var now = new DateTime(2026, 12, 31, 20, 0, 0);
        world.Date = () => now;
        var page = Open<DLGoldenEggsPanel>();
        DL0ActivityData.dataMap[1].percentage = [0, 0, 1, 0, 0, 0];
        Press(page, "Sure");
        Assert.Equal((DL0ActivityData.dataMap[1].perGetItem[Gold], 1), (Own(Gold), Own(Egg)));
        world.Tick();
        Assert.Equal("05:00", Text(page, "Bg/BgTime/NextTime"));
        Press(page, "Sure");
        Assert.Contains("请等待下次的惊喜吧!", Tip);

        now = now.AddMinutes(5);
        world.Tick();
        // A real thing is claimed with a telephone number. Without that the egg stays.
        DL0ActivityData.dataMap[2].perGetItem = new() { [20016] = 1 };
        Press(page, "Sure");
        Page<DLContactPanel>().Hide();
        Assert.Equal((2, 1), (Player.EggActivityTimes(), Own(Egg)));

        now = now.AddHours(5);
        page.Hide();
        page.Show();
        Assert.Equal(1, Player.EggActivityTimes());
    }

    [Fact]
    public void One_reward_a_day_and_none_is_lost()
    {
        StartGame();
        Player.DailyStateAdd(0);
        var page = Open<DLDailyPanel>();
        Press(page, "Content/SureBtn");
        var second = DL7DaysData.dataMap[2].reward.First();
        Assert.Equal((second.Value, false, true), (Own(second.Key), page.pIsShow, Player.DailyDayCheck(1)));
        page.Show();
        Press(page, "Content/SureBtn");
        Assert.Equal((second.Value, false), (Own(second.Key), Player.DailyDayCheck(2)));
    }
}
