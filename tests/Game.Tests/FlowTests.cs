namespace FiveLanes.Game.Tests;

public sealed class FlowTests : RunningGame
{
    [Fact]
    public void The_game_starts_reaches_its_menu_and_saves_when_it_quits()
    {
        StartGame();
        Assert.Equal(
            "CfgCollectorManager GameSpawnManager PlayerControlManager RenderTextureManager UIManager HeroManager AnimalsManager " +
            "TutorialManager GameSceneManager GameStateManager EnvironmentManager ScreenEffectManager QualityHelper PurchaseManager " +
            "EnergyManager EggsCountdownTime MainAwardManager InputFeedback CoinsManager InputManager EffectManager HttpRequestManager " +
            "TimeManager", string.Join(' ', SystemManager.Instance.Systems.Select(s => s.GetType().Name)));
        Assert.IsType<GSMain>(States.pCurrentGS);

        // The first scene again: its boot object goes by itself.
        var boot = GameInterface.Instance;
        GameProgram.Start();
        world.Tick();
        Assert.Same(boot, Assert.Single(world.FindAll<GameInterface>()));

        GameProgram.Quit();
        Assert.Empty(SystemManager.Instance.Systems);
        Assert.Null(States.pCurrentGS);
        Assert.DoesNotContain(world.Journal.Lines, line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void A_race_is_built_behind_the_loading_page_and_left_again()
    {
        StartGame();
        RCPlayerData.Instance.pCurUniqueLevelID = 1;
        ActivityOnlineCtl.Instance.pLevelDiffculty = 2;
        ActivityOnlineCtl.Instance.pTempShield = true;
        for (var race = 0; race < 2; race++)
        {
            Enter<GSDCar>();
            Assert.Equal((GSDCar.SCENE_NAME, true, false), (world.Scenes.Active, GameSceneManager.InRace, ActivityOnlineCtl.Instance.pTempShield));
            Assert.Single(world.FindAll<SceneSectionManager>());
            Assert.Single(world.FindAll<SkyBoxLogic>());
        }
        Assert.Contains(world.Journal.Lines, line => line.Text == "Level ID=12");
        Enter<GSMain>();
        Assert.False(GameSceneManager.InRace);
        Assert.DoesNotContain(world.Journal.Lines, line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void A_debug_run_without_its_page_of_switches_goes_on_to_the_menu()
    {
        SystemCaller.Instance.GameDebug = true;
        StartGame();
        world.Keys.Press(Key.T);
        world.Tick();
        Assert.Equal(1.1f, TimeManager.timeScale);
    }

    sealed class Room(string name) : GameState
    {
        public static readonly AsyncLocal<string> Diary = new();
        public Room() : this("?") { }
        void Write(string what) => Diary.Value += $"{name}{what} ";
        protected override void OnActivity() => Write("+");
        protected override void OnDeactivity() => Write("-");
        protected override void OnGameStateUpdate(float deltaTime) => Write("");
        protected override void OnGameStateDestroy() => Write("x");
    }

    [Fact]
    public void Leaving_a_side_room_leads_back_to_the_first_one()
    {
        Room.Diary.Value = "";
        States.SwitchGS(new Room("race"));
        States.SwitchGS(new Room("A"));
        States.SwitchGS(new Room("B"));
        States.Update(1);
        States.PopSwitchGS();
        States.Update(1);
        Assert.Equal("race+ race- A+ A- B+ B B- race+ race ", Room.Diary.Value);

        // A is still aside, and goes when the room is cleared; then there is nothing to go back to.
        Room.Diary.Value = "";
        States.ClearSwitchGS();
        States.PopSwitchGS();
        States.Update(1);
        Assert.Equal("A- Ax race ", Room.Diary.Value);
        Assert.Contains(world.Journal.Lines, line => line.Text.Contains("operation Error!!!!!SwitchGSList is 0"));
    }

    /// <summary>Never raises the bar's target.</summary>
    sealed class Forgetful : GameState
    {
        public bool IsReady;
        public override void JumpGS() => LoadScene(GSMain.SCENE_NAME);
        protected override void OnFinishLoadingScene() => IsReady = true;
    }

    [Fact]
    public void A_state_that_forgets_its_loading_bar_is_reported_and_let_in()
    {
        StartGame();
        States.ChangeGS<Forgetful>();
        Until(() => States.pCurrentGS is Forgetful { IsReady: true });
        Assert.Contains(world.Journal.Lines, line => line.Text == "Forgetful ended its loading at 50 %");
    }
}
