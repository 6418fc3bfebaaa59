namespace FiveLanes.Game.Tests;

/// <summary>Parts of the racing game's pages.</summary>
public sealed class WidgetTests
{
    static readonly DateTime Monday = new(2026, 3, 2, 9, 30, 0);

    readonly World world = World.New();

    static RCPlayerData Record => RCPlayerData.Instance;

    public WidgetTests()
    {
        world.Date = () => Monday;
        Record.Load();
        UIManager.Instance.Init();
    }

    SceneObject Put(string path)
    {
        var made = world.Assets.Template(path)!.Copy(UIManager.Instance.pUIPageRoot);
        made.SetActive(true);
        return made;
    }

    [Fact]
    public void The_currency_bar_fills_up_stamina_once_a_day()
    {
        var bar = Put("Prefabs/UI/Common/UICostInfo").Add<UICostInfo>();
        bar.Create();
        int Stamina() => Record.GetPropNum((int)EGlobalPropID.Physical);
        void ShowOn(DateTime day)
        {
            world.Date = () => day;
            bar.Hide();
            bar.Show();
        }

        Record.AddAll((int)EGlobalPropID.Physical, -18);
        ShowOn(Monday);
        Assert.Equal((12, "3/2/2026 9:30:00 AM"), (Stamina(), Record.pPhyRecoverDate));
        world.Tick();
        Assert.Equal("12", bar.Object.Find("Phy/TxtPhy")!.Get<Label>()!.Text);
        Assert.Equal("30:00", bar.Object.Find("Phy/TxtRecover")!.Get<Label>()!.Text);

        ShowOn(Monday.AddDays(1));
        Assert.Equal((30, "3/3/2026 9:30:00 AM"), (Stamina(), Record.pPhyRecoverDate));
        world.Tick();
        Assert.False(bar.Object.Find("Phy/TxtRecover")!.Active);

        // A full bar leaves the day's gift for a later show.
        ShowOn(Monday.AddDays(2));
        Record.AddAll((int)EGlobalPropID.Physical, -5);
        ShowOn(Monday.AddDays(2));
        Assert.Equal(30, Stamina());
    }

    [Fact]
    public void The_currency_bar_follows_the_record_and_gives_nothing_for_keys()
    {
        var bar = Put("Prefabs/UI/Common/UICostInfo").Add<UICostInfo>();
        bar.Create();
        bar.Show();
        string Coins() => bar.Object.Find("Coin/TxtCoin")!.Get<Label>()!.Text;
        Record.AddAll((int)EGlobalPropID.Coin, 50);
        RCUILogic.Instance.SetPlayerData(Record);
        Assert.Equal("250", Coins());
        void Press()
        {
            world.Keys.Press(Key.D4);
            world.Keys.Release(Key.D4);
            world.Run(0.05f);
        }
        Press();
        Assert.Equal("250", Coins());
        SystemCaller.Instance.GameDebug = true;
        Press();
        Assert.Equal("1250", Coins());
        bar.Hide();
        Record.AddAll((int)EGlobalPropID.Coin, 50);
        RCUILogic.Instance.SetPlayerData(Record);
        Assert.Equal("1250", Coins());
    }

    [Fact]
    public void Gifts_are_offered_by_the_sellers_switches_and_how_far_the_player_is()
    {
        var (ui, switches) = (UIManager.Instance, SystemCaller.Instance);
        List<bool> answers = [];
        ui.GiftClickList([202], answers.Add, 0);
        ui.GiftClickList([0], answers.Add, 0);
        Assert.Equal([true, true], answers);

        const int paid = 1, free = 2, other = 3;
        DLGiftData.dataMap[paid] = new() { type = 1 };
        DLGiftData.dataMap[free] = new() { type = 4 };
        DLGiftData.dataMap[other] = new() { type = 5 };
        string Offered(int inGame = 0) => string.Join(' ', ui.PackageFilter([0, free, paid, other, 99], inGame));

        Record.pCurSelectLevel = 1;
        switches.DropA_Function = 1;
        Assert.Equal(("1", ""), (Offered(), Offered(1)));
        switches.DropFree_Function = 1;
        Assert.Equal(("2 1", ""), (Offered(), Offered(1)));
        switches.DropE_Function = 1;
        Assert.Equal("2 1", Offered(1));
        Record.pCurSelectLevel = 2;
        Record.pIsVictoryflag = true;
        Assert.Equal("2", Offered());
        switches.DropB_Function = 1;
        Assert.Equal("2 1", Offered());
    }

    [Fact]
    public void Small_look_ups()
    {
        var ui = UIManager.Instance;
        foreach (var (number, valid) in new[] { ("13800138000", true), ("12800138000", false), ("1380013800", false), ("13800138000 0", true) })
            Assert.Equal(valid, ui.IsPhoneNum(number));
        Dictionary<int, int> map = new() { [0] = 5, [7] = 70, [9] = 90 };
        Assert.Equal((7, 0, 0, 7, 9), (ui.DictionFirstKey(map), ui.Dict_Key(map, 0), ui.Dict_Key(map, 1), ui.Dict_Key(map, 2), ui.Dict_Key(map, 8)));
        Assert.Equal((90, 0), (ui.Dict_KeyValue(map, 3).Value, ui.DictionFirstKey(null)));
        Assert.Equal((false, true, false), (ui.isRealProp(20015), ui.isRealProp(20022), ui.isRealProp(20023)));
    }

    [Fact]
    public void The_menu_shows_one_car_and_none_with_the_driver_on_skates()
    {
        var cars = new SceneObject().Add<UICarManager>();
        cars.Create();
        string Shown() => string.Join(' ', cars.Object.Children.Where(c => c.Active).Select(c => c.Name));
        Assert.Equal((16101, ""), (cars.GetCurCarId(), Shown()));
        cars.ActiveCar(15101);
        Assert.Single(cars.Object.Children, c => c.Active);
        Assert.Equal(15101, cars.GetCurCarId());
        cars.ActiveCar(14101);
        Assert.Equal((14101, ""), (cars.GetCurCarId(), Shown()));
        // Shown is not chosen.
        Assert.Equal(16101, Record.pInGameCarName);
    }

    [Fact]
    public void A_driver_of_the_menu_comes_and_goes()
    {
        var hare = new UICharacter();
        Assert.True(hare.Init("1101"));
        hare.Hide();
        Assert.False(hare.pTransform!.Active);
        hare.Show();
        Assert.True(hare.pTransform.ActiveInTree);
        Assert.True(hare.pAnimator?.Enabled ?? true);
        hare.Release();
        Assert.False(new UICharacter().Init("nobody"));
        Assert.Contains("Missing Object Prefabs/Characters/nobody_UI", world.Journal.Lines.Last().Text);
    }

    [Fact]
    public void The_doll_notice_tells_once_that_it_was_hidden()
    {
        var told = 0;
        var notice = new SceneObject().Add<UIDollInfo>();
        notice.Create();
        notice.Show();
        notice.pHideAction = _ => told++;
        notice.Hide();
        notice.Show();
        notice.Hide();
        Assert.Equal(1, told);
    }

    [Fact]
    public void Tickets_count_up_at_sixty_a_second()
    {
        var info = new SceneObject();
        new SceneObject("TicketCnt", new SceneObject("Ticket", info)).Add<Label>().Text = "10";
        var bar = info.Add<UIUserInfo>();
        bar.Create();
        bar.SetTicketText(130);
        world.Run(1);
        Assert.InRange(int.Parse(info.Find("Ticket/TicketCnt")!.Get<Label>()!.Text), 65, 75);
        world.Run(1.1f);
        Assert.Equal("130", info.Find("Ticket/TicketCnt")!.Get<Label>()!.Text);
        Assert.False(AudioManager.Instance.IsAudioPlaying("Shupiao"));
    }
}
