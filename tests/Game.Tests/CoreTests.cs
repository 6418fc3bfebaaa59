namespace FiveLanes.Game.Tests;

/// <summary>Timers, messages, pauses and singletons.</summary>
public sealed class CoreTests
{
    readonly World world = World.New();

    static TimeManager Time => TimeManager.Instance;

    [Fact]
    public void A_timer_calls_at_its_intervals_and_once_at_the_end_last()
    {
        var calls = new List<string>();
        var update = 0;
        var timer = Timer.CreateTimer(1, table => calls.Add($"end {update} {table!.GetInt32("id")}"), new());
        var table = new ParamTable();
        table.SetInt32("id", 7);
        timer.SetCallbackParam(table);
        timer.SetIntervalCallback(0.25f, _ => calls.Add($"{update}"));
        for (update = 1; update <= 10; update++) timer.Update(0.125f);
        Assert.Equal(["2", "4", "6", "8", "end 8 7"], calls);
        Assert.True(timer.pIsFinish);

        timer.Start();
        timer.Pause();
        timer.Update(5);
        Assert.False(timer.pIsFinish);
        timer.Resume();
        timer.SetIntervalCallback(0.25f, _ => timer.Reset()); // starts again from inside its own call
        timer.Update(5);
        Assert.False(timer.pIsFinish);

        var seconds = 0;
        var countdown = new Timer(10);
        countdown.SetIntervalCallback(1, _ => seconds++);
        for (var tick = 0; tick < 600; tick++) countdown.Update(Clock.TickTime);
        Assert.Equal((10, true), (seconds, countdown.pIsFinish));
    }

    [Fact]
    public void Values_of_a_table_convert_or_read_as_the_default()
    {
        var table = new ParamTable();
        Assert.True(table.SetInt32("n", 5));
        Assert.False(table.SetInt32("n", 6));
        Assert.Equal((6f, "6", true, 6L), (table.GetFloat("n"), table.GetString("n"), table.GetBool("n"), table.GetInt64("n")));
        table.SetString("n", "many");
        Assert.Equal(3, table.GetInt32("n", 3));
        Assert.Contains(world.Journal.Lines, line => line.Level == LogLevel.Error && line.Text.Contains("key=n msg="));
        table.SetInt32("n", 300);
        Assert.Equal(0, table.GetByte("n"));
        Assert.Equal(("", null, Quaternion.Identity, Vector3.Zero),
            (table.GetString("?"), table.GetObject("?"), table.GetQuaternion("?"), table.GetVector3("n")));
    }

    [Fact]
    public void Who_leaves_while_messages_are_sent_disturbs_nobody()
    {
        var heard = "";
        void First(int n) { heard += $"a{n}"; MessageCenter.Instance.RemoveListener<int>("k", First); MessageCenter.Instance.AddListener<int>("k", Third); }
        void Second(int n) => heard += $"b{n}";
        void Third(int n) => heard += $"c{n}";
        MessageCenter.Instance.AddListener<int>("k", First);
        MessageCenter.Instance.AddListener<int>("k", Second);
        MessageCenter.Instance.AddListener<int>("k", Second);
        MessageCenter.Instance.Run("k", 1);
        MessageCenter.Instance.Run("k", 2);
        Assert.Equal("a1b1b2c2", heard);
        MessageCenter.Instance.RemoveListener<int>("k", Second);
        MessageCenter.Instance.RemoveListener<int>("k", Third);
        Assert.Empty(MessageCenter.Instance.Keys);
    }

    [Fact]
    public void A_notify_list_lets_go_only_after_the_notification()
    {
        var list = new NotifyList<string>();
        foreach (var name in (string[])["a", "b", "c", "d"]) list.AddListener(name);
        var heard = "";
        list.Notify(name =>
        {
            heard += name;
            if (name != "a") return;
            list.RemoveListener("a");
            list.RemoveListener("c");
            list.RemoveListener("d");
            list.AddListener("d"); // it comes back after all
            list.AddListener("e");
        });
        Assert.Equal("abcde", heard);
        Assert.Equal(("b", "d", "e", null, null), (list[0], list[1], list[2], list[3], list[-1]));

        list.BeginNotify();
        list.Clear(); // ends it
        list.AddListener("f");
        list.RemoveListener("f");
        Assert.Equal(0, list.Count);
    }

    sealed class Watch : IPause
    {
        public string Heard = "";
        public void OnAppGlobalPause(bool pause)
        {
            Heard += pause ? "stop " : "go ";
            if (!pause) Time.UnregisterNotify(this);
        }
    }

    [Fact]
    public void Two_pauses_end_with_one_resume_at_the_old_speed()
    {
        var watch = new Watch();
        Time.RegisterNotify(watch);
        Time.AskSpeed(watch, 0.5f);
        Time.GamePause();
        Time.GamePause();
        world.Run(1);
        Assert.Equal((0, 0), (TimeManager.time, TimeManager.deltaTime));
        Time.GameResume();
        Assert.Equal(0.5f, TimeManager.timeScale);
        Time.GamePause();
        Assert.Equal("stop go ", watch.Heard);
    }

    [Fact]
    public void A_pause_and_a_slower_speed_end_with_who_asked_for_them()
    {
        var (page, effect, other) = (new SceneObject("page").Add<Lamp>(), new SceneObject("effect"), new SceneObject("other").Add<Lamp>());
        Time.GamePause(page);
        Time.GamePause(effect);
        Time.AskSpeed(other, 0.3f);
        Time.AskSpeed(this, 0.5f);
        page.Object.SetActive(false);
        Assert.Equal(0, TimeManager.timeScale);
        effect.Destroy();
        Assert.Equal(0.3f, TimeManager.timeScale);
        other.Object.Destroy();
        Assert.Equal(0.5f, TimeManager.timeScale);
        Time.LateUpdate(0);
        page.Object.SetActive(true); // it didn't ask again
        Assert.Equal(0.5f, TimeManager.timeScale);
    }

    [Fact]
    public void Slow_motion_goes_down_to_a_fifth_and_back_and_a_pause_holds_it()
    {
        Time.PlayTimeSlow(1);
        var slowest = 1f;
        for (var i = 0; i < 30; i++) Step();
        Time.GamePause();
        for (var i = 0; i < 100; i++) Step();
        Assert.Equal(0, TimeManager.timeScale);
        Time.GameResume();
        Assert.True(TimeManager.timeScale < 1);
        for (var i = 0; i < 300; i++) Step();
        Assert.Equal((0.2f, 1f), (slowest, TimeManager.timeScale));

        void Step()
        {
            world.Tick();
            Time.LateUpdate(TimeManager.deltaTime);
            if (!Time.pIsPauseGame) slowest = Math.Min(slowest, TimeManager.timeScale);
        }
    }

    [Fact]
    public void The_date_goes_on_while_the_computer_sleeps()
    {
        var device = new DateTime(2024, 3, 2, 22, 0, 0);
        world.Date = () => device;
        Assert.Equal(device, Time.pNewDate);
        // No time service: the hub hands over the device's date.
        Time.UpdateRealTime(device);
        device = device.AddHours(9);
        Assert.Equal(device, Time.pNewDate);

        Time.UpdateRealTime(new(2025, 1, 1));
        device = device.AddHours(9);
        Assert.Equal(new DateTime(2025, 1, 1, 9, 0, 0), Time.pNewDate);
    }

    sealed class Lamp : MonoSingleton<Lamp>
    {
        public int Inits;
        protected override void Init() => Inits++;
    }

    [Fact]
    public void A_scene_singleton_is_found_or_made_and_made_anew_after_its_end()
    {
        var found = new SceneObject("lamp").Add<Lamp>();
        new SceneObject("second lamp").Add<Lamp>();
        Assert.Same(found, Lamp.Instance);
        Assert.Equal(0, found.Inits);
        foreach (var lamp in world.FindAll<Lamp>()) lamp.Object.Destroy();
        var made = Lamp.Instance;
        Assert.Equal((1, "Singleton of Lamp", true), (made.Inits, made.Object.Name, made.Object.SurvivesLoads));
        Assert.Same(made, Lamp.Instance);
        Assert.Equal(1, made.Inits);
    }

    sealed class Counting : MonoSingleton<Counting>
    {
        public int Count;
        protected override void OnCreated() => Count = 1;
    }

    [Fact]
    public void A_singleton_with_a_hook_of_its_own_remembers_in_the_next_scene()
    {
        Counting.Instance.Count++;
        world.Scenes.Enter("Sandbox");
        Assert.Equal(2, Counting.Instance.Count);
    }

    sealed class Blinker : LogicBase
    {
        public string Did = "";
        protected override void OnActive() => Did += "on ";
        protected override void OnDeactive() => Did += "off ";
        protected override void OnLogicUpdate(float deltaTime) => Did += "tick ";
        protected override void OnLogicLevelGoingUnload() => Did += "unload ";
        protected override void OnLogicDestroy() => Did += "end ";
    }

    [Fact]
    public void A_logic_ticks_only_while_it_is_on_but_hears_all_else()
    {
        var blinker = new Blinker();
        LogicManager.Instance.AddLogic(blinker);
        LogicManager.Instance.AddLogic(blinker);
        LogicManager.Instance.Update(1);
        blinker.Active();
        blinker.Active();
        LogicManager.Instance.Update(1);
        blinker.Deactive();
        LogicManager.Instance.OnLevelGoingUnload();
        LogicManager.Instance.Destroy();
        LogicManager.Instance.Destroy();
        Assert.Equal("on tick off unload end ", blinker.Did);
    }

    [Fact]
    public void Halves_round_to_even_and_steep_ways_go_up_first()
    {
        Assert.Equal((2.2f, 2.8f, 2f, -4f), (Misc.Round(2.25f, 1), Misc.Round(2.75f, 1), Misc.Round(2.5f, 0), Misc.Round(-3.5f, 0)));
        Assert.Equal(new Vector3(0, 0.3f, 0), Misc.MoveToPosition(default, new(5, 1, 5), 0.1f));
        Assert.Equal(new Vector3(1, 0.1f, 1), Misc.MoveToPosition(default, new(5, 0.5f, 5), 0.1f));
        Assert.Equal((1, 0, -1), (Side(Vector3.UnitX), Side(Vector3.UnitY), Side(-Vector3.UnitX)));
        var gone = new SceneObject("gone");
        gone.Destroy();
        Assert.True(Misc.EqualsGameObject(gone, null));
        Assert.False(Misc.EqualsGameObject(new("here"), gone));

        static int Side(Vector3 way) => Misc.CalculateVectorSide(Vector3.UnitX, way);
    }
}
