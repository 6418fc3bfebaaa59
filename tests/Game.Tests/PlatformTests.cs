namespace FiveLanes.Game.Tests;

public sealed class PlatformTests
{
    readonly World world = World.New();

    [Fact]
    public void Who_orders_hears_once_how_his_own_order_ended()
    {
        PaymentData.dataMap = new() { [8] = new() { id = 8, OrderInfo = "code", Price = 6 }, [9] = new() { id = 9, OrderInfo = "other" } };
        var shop = PurchaseManager.Instance;
        var heard = "";
        void Order(int action, string name) => shop.OrderItem(action, isPaid => heard += $"{name} {isPaid} ");

        Order(8, "first");
        Order(9, "second");
        Order(8, "third");
        Order(99, "unknown"); // not for sale
        shop.ProcessBill("other@00000000000000000000");
        shop.ProcessBill("code@123");
        Assert.Equal("unknown False second False first True ", heard);
        foreach (var nonsense in (string[])["", "code", "@123", "unknown@123"]) shop.ProcessBill(nonsense);
        shop.ProcessBill("code@124");
        Assert.EndsWith("first True third True ", heard);

        world.Journal.Clear();
        shop.ProcessBill("code@125"); // no order left
        Assert.Equal("Error Bill", Assert.Single(world.Journal.Lines).Text);
        Assert.EndsWith("third True ", heard);
    }

    sealed class Listener(string name, List<string> heard) : IPurchase
    {
        public Action? AfterSuccess;

        public void onPurchaseSuccessed(int type)
        {
            heard.Add($"{name} {type}");
            AfterSuccess?.Invoke();
        }

        public void onPurchaseFailed() => heard.Add($"{name} failed");
    }

    [Fact]
    public void Everybody_hears_of_a_purchase_but_only_the_buyer_what_it_was()
    {
        PaymentData.dataMap = new() { [8] = new() { id = 8, OrderInfo = "code" }, [9] = new() { id = 9, OrderInfo = "other" } };
        var shop = PurchaseManager.Instance;
        List<string> heard = [];
        Listener first = new("first", heard), second = new("second", heard);
        shop.RegisterNotify(first);
        shop.RegisterNotify(second);
        void Expect(string bill, params string[] told)
        {
            heard.Clear();
            shop.ProcessBill(bill);
            Assert.Equal(told, heard);
        }

        // Without a buyer the listeners give the goods. When one of them leaves meanwhile, the others still hear of it.
        shop.OrderItem(8);
        first.AfterSuccess = () => shop.UnRegisterNotify(first);
        Expect("code@1", "first 8", "second 8");

        // A buyer is told though it has left.
        shop.OrderItem(8, first);
        Expect("code@1", "first 8", "second -1");
        shop.OrderItem(8, _ => heard.Add("callback"));
        Expect("code@1", "callback", "second -1");

        // A listener that waits for its own order takes no other for it.
        shop.OrderItem(9, second);
        shop.OrderItem(8, first);
        Expect("code@00000000000000000000", "first failed");
        Expect("other@1", "second 9");
        Expect("other@1", "second failed"); // nobody has ordered that
    }

    [Fact]
    public void Stamina_comes_back_by_real_time_up_to_its_limit()
    {
        const int stamina = (int)EGlobalPropID.Physical;
        var player = RCPlayerData.Instance;
        player.AddAll(stamina, 28 - player.GetPropNum(stamina));
        _ = ActivityOnlineCtl.Instance; // adds it from now on
        TimeManager.Instance.GamePause();
        world.Run(1799);
        Assert.Equal(28, player.GetPropNum(stamina));
        world.Run(2);
        Assert.Equal(29, player.GetPropNum(stamina));
        world.Run(3600);
        Assert.Equal(30, player.GetPropNum(stamina));
    }
}
