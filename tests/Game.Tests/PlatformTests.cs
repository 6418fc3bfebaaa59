namespace FiveLanes.Game.Tests;

public sealed class PlatformTests
{
    readonly World world = World.New();

    sealed class Buyer(Action<Buyer>? then = null) : IPurchase
    {
        public string Heard = "";
        public void onPurchaseSuccessed(int type) { Heard += type + " "; then?.Invoke(this); }
        public void onPurchaseFailed() { Heard += "failed "; then?.Invoke(this); }
    }

    [Fact]
    public void Every_listener_hears_once_how_a_purchase_ended()
    {
        PaymentData.dataMap = new() { [8] = new() { id = 8, OrderInfo = "code", Price = 6 }, [9] = new() { id = 9, OrderInfo = "other" } };
        var shop = PurchaseManager.Instance;
        Buyer first = new(shop.UnRegisterNotify), second = new();
        shop.RegisterNotify(first); // leaves inside its first call
        shop.RegisterNotify(second);
        shop.RegisterNotify(second);

        shop.OrderItem(8);
        shop.OrderItem(8);
        shop.ProcessBill("code@123");
        Assert.Equal(("8 ", "8 "), (first.Heard, second.Heard));
        shop.ProcessBill("code@00000000000000000000");
        Assert.Equal(("8 ", "8 failed "), (first.Heard, second.Heard));
        Assert.DoesNotContain(world.Journal.Lines, line => line.Text == "Error Bill");

        second.Heard = "";
        shop.ProcessBill("code@124"); // no order left
        Assert.Contains(world.Journal.Lines, line => line.Text == "Error Bill");
        shop.OrderItem(99); // not for sale
        Assert.Equal("failed failed ", second.Heard);
        foreach (var nonsense in (string[])["", "code", "@123", "unknown@123"]) shop.ProcessBill(nonsense);
        Assert.Equal("failed failed ", second.Heard);
    }

    [Fact]
    public void Stamina_comes_back_by_real_time_up_to_its_limit()
    {
        const int stamina = (int)EGlobalPropID.Physical;
        var player = RCPlayerData.Instance;
        player.AddAll(stamina, 28 - player.GetPropNum(stamina));
        var clock = ActivityOnlineCtl.Instance;
        TimeManager.Instance.GamePause();
        world.Run(1799);
        Assert.Equal(28, player.GetPropNum(stamina));
        world.Run(2);
        Assert.Equal(29, player.GetPropNum(stamina));
        world.Run(3600);
        Assert.Equal(30, player.GetPropNum(stamina));
    }
}
