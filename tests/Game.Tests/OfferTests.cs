namespace FiveLanes.Game.Tests;

/// <summary>Holidays, free toys, and what the platform tells.</summary>
public sealed class OfferTests : RunningGame
{
    const int Coin = (int)EGlobalPropID.Coin;

    public OfferTests()
    {
        world.Date = () => new(2026, 3, 2, 9, 30, 0);
        StartGame();
    }

    [Fact]
    public void A_holiday_has_a_prize_for_the_races_of_the_day()
    {
        const string button = "Content/Grid/item2/BtnSelect";
        Record.SetHolidayTaskCur(3, 9); // of a day long past
        var page = Open<HolidayPanel>();
        int Target() { Record.GetHolidayTaskCurTarget(3, out _, out var target); return target; }
        var target = Target();
        Assert.InRange(target, 2, 6);
        Assert.Equal($"0/{target}", Text(page, "Content/Grid/item2/FillContent/Num"));

        var (item, count) = target switch { 2 => (20004, 200), 3 => (20004, 300), 4 => (20004, 500), 5 => (20005, 10), _ => (20005, 20) };
        var before = Record.GetPropNum(item);
        Press(page, button);
        Assert.Equal(before, Record.GetPropNum(item));
        Record.SetHolidayTaskCur(3, target + 1);
        page.Hide();
        page.Show();
        Assert.Equal($"{target}/{target}", Text(page, "Content/Grid/item2/FillContent/Num"));
        Press(page, button);
        Press(page, button);
        Assert.Equal(before + count, Record.GetPropNum(item));
        Assert.Equal(target, Target());

        TimeManager.Instance.UpdateRealTime(new(2026, 3, 3));
        page.Hide();
        page.Show();
        Assert.False(Record.GetHolidayAward(3));

        // The online award lights up by itself.
        Assert.True(Shows(page, "Content/Grid/item1/BtnSelect/TxtEx2"));
        Record.pOnLineAward = 0;
        world.Tick();
        Assert.False(Shows(page, "Content/Grid/item1/BtnSelect/TxtEx2"));
        Press(page, "Content/Grid/item3/BtnSelect");
        Assert.Contains("暂无活动，敬请期待！", Tip);
    }

    [Fact]
    public void A_free_toy_leads_to_the_next()
    {
        for (var day = 1; day <= 2; day++)
        {
            Record.pIsEachFirstFreeToyADAward = 0;
            var toy = States.pCurrentGS!.CreateAndGetUIPage<CMFreeToyPanel>()!;
            toy.SetItem(15, EToyType.AwardType, isNewDay: false);
            toy.SetItem(15, EToyType.AwardType, isNewDay: false);
            toy.Show();
            Assert.Equal(day, Record.pIsEachFirstFreeToyADAwardEx);
            Assert.False(Shows(toy, "Content/BtnSure") || Shows(toy, "Content/Tomorrw"));
            Press(toy, "Content/BtnAward");
            Press(UIManager.Instance.GetUIPage<CMFreeAwardPanel>()!, "Content/BtnNext");
            Assert.True(Shows(toy, "Content/BtnSure") && Shows(toy, "Content/Tomorrw"));
            Press(toy, "Content/BtnSure");
        }
        Assert.Equal(1, Record.pIsFirstFreeToyAD);
    }

    [Fact]
    public void The_months_pack_explains_itself()
    {
        UICommunicator.instance!.SetAddcharacters("A7");
        UIManager.Instance.GiftClick(CMGiftPanel.MonthWO, null, 0);
        var pack = UIManager.Instance.GetUIPage<CMGiftPanel>()!;
        Assert.Equal(("18元", "A", "7", ""), (Text(pack, "Content/Gift/Hint/Text"), Text(pack, "Num1"), Text(pack, "Num2"), Text(pack, "Num3")));
        Press(pack, "Content/Gift/BtnWOTip");
        Assert.False(pack.pIsShow);
        Press(UIManager.Instance.GetUIPage<CMWODetailPanel>()!, "BtnClose");
        Assert.True(pack.pIsShow);
    }

    [Theory]
    [InlineData("1101.mp4", false, 2.4f)]
    [InlineData("1101.mp4", true, 1)]
    [InlineData("none.mp4", false, 0)]
    public void A_film_plays_to_its_end_or_to_a_click(string name, bool clicks, float length)
    {
        const float delay = 0.5f;
        var finished = false;
        VideoTool.Instance.PlayVideo(name, () => finished = true, delay);
        if (clicks)
        {
            world.Run(length);
            world.Pointer.Press();
        }
        else if (length > 0) world.Run(length - 0.1f);
        Assert.Equal(length > 0, world.FindAll<Film>().Any());
        world.Run(0.2f);
        Assert.Empty(world.FindAll<Film>());
        Assert.False(finished);
        world.Run(delay);
        Assert.True(finished);
    }

    [Theory]
    [InlineData("20004:22000", 22000)]
    [InlineData("20004:-100", 0)]
    [InlineData("20012:5", 0)]
    [InlineData("1101:1", 0)]
    [InlineData("20004", 0)]
    [InlineData("20004:5:5", 0)]
    [InlineData("20004:many", 0)]
    public void The_platform_gives_only_what_it_may(string text, int coins)
    {
        var before = (Record.GetPropNum(Coin), Record.GetPropNum(20012));
        UICommunicator.instance!.ActivityGift(text);
        Assert.Equal((before.Item1 + coins, before.Item2), (Record.GetPropNum(Coin), Record.GetPropNum(20012)));
    }

    [Fact]
    public void The_platform_restores_purchases_and_tells_about_the_edition()
    {
        var platform = UICommunicator.instance!;
        var second = new SceneObject("second").Add<UICommunicator>();
        Assert.Equal((false, platform), (second.Alive(), UICommunicator.instance));

        platform.GamePayBackCall("11");
        Assert.False(Record.GetRoleUnlock(2101));
        platform.GamePayBackCall("14");
        Assert.True(Record.GetRoleUnlock(2101) && Record.GetRoleUnlock(3101));
        Assert.Equal((1, 1, 1), (Record.GetShopLimit(13), Record.GetShopLimit(21), Record.GetShopLimit(22)));
        platform.GamePayBackCall("18");
        Assert.Equal(DateText.Of(TimeManager.Instance.pNewDate), Record.MMPackTime);
        foreach (var (text, state) in new[] { ("2", 2), ("x", 2), ("4", 0), ("-1", 0) })
        {
            platform.WoSilentUserCheck(text);
            Assert.Equal(state, Record.pSpecialPacks17);
        }

        platform.PhoneBaseInformation("86,46,aa:bb,7,600,toy,android");
        platform.PhoneBaseInformation("86,46,aa:bb,8,601,other");
        var client = ActivityOnlineCtl.Instance;
        Assert.Equal(("7", "600", "toy", "android"), (client.Phone_versionCode, client.Phone_channelid, client.Phone_model, client.Phone_system));
        Assert.Equal(("", ""), (new UserData().imei, new UserData().imsi));

        platform.GamePause();
        Assert.Equal((true, false, true), (TimeManager.Instance.pIsPauseGame, world.HasFocus, world.Sounds.Mute));
        platform.GameContinue();
        Assert.Equal((false, true, false), (TimeManager.Instance.pIsPauseGame, world.HasFocus, world.Sounds.Mute));
    }

    sealed class Phone : IPhone
    {
        public int Full, Reward;
        public string Counted = "";
        public void PlayFullVideo() => Full++;
        public void PlayRewardVideo() => Reward++;
        public bool IsNeedLoadSplash() => true;
        public void ShowToast(string text) { }
        public void Vibrate(long milliseconds) { }
        public void StopVibrate() { }
        public void StartAnalysis(string appKey, string channel) => Counted += $"{channel}: ";
        public void Count(string what, string label) => Counted += what;
    }

    [Fact]
    public void Adverts_come_now_and_then_and_pay_once()
    {
        using var server = new LocalServer(Servers.Adverts);
        Settings.Set("AdvertGameId", "lanes/5");
        Settings.Set("AnalysisChannel", "toys");
        var (phone, paid) = (new Phone(), 0);
        var adverts = new SceneObject("adverts").Add<VentuSdk>();
        adverts.Phone = phone;
        adverts.ShowInterstitial();
        Assert.Equal(0, phone.Full);
        world.Run(60);
        adverts.ShowInterstitial();
        adverts.ShowInterstitial();
        adverts.PlayVideoTime(() => paid++);
        adverts.PlayVideoTime(() => paid++);
        adverts.WatchVideoSuccess();
        adverts.WatchVideoSuccess();
        Assert.Equal((1, 1, 1, "toys: kanshipin"), (phone.Full, phone.Reward, paid, phone.Counted));

        adverts.Object.Destroy();
        world.SetSingle<VentuSdk>(null);
        server.Answer("/game/getAdEnable/lanes%2F5", "99");
        adverts = new SceneObject("adverts").Add<VentuSdk>();
        adverts.Phone = phone;
        LocalServer.Until(() =>
        {
            var before = phone.Full;
            adverts.PlayFullVideo();
            return phone.Full == before;
        });
    }

    [Fact]
    public void The_log_holds_the_last_run()
    {
        var file = Path.Combine(world.SaveFolder, "outLog.txt");
        Log.Info("first\nsecond");
        Log.Error("third");
        world.Tick();
        Assert.EndsWith($"first\nsecond{Environment.NewLine}third{Environment.NewLine}", File.ReadAllText(file));
        Ensure.TakeErrors(world);

        World.New(saves: world.SaveFolder);
        Log.Info("next run");
        new SceneObject("log").Add<ErrorOutLog>();
        World.Current.Tick();
        Assert.Equal(["next run", "This is written to " + file], File.ReadLines(file));
        GameProgram.Fail(new("no more ticks"));
        Assert.Contains("no more ticks", File.ReadAllText(file));
        Ensure.TakeErrors(World.Current);
    }
}
