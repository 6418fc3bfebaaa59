namespace FiveLanes.Game.Tests;

/// <summary>The runner game's guide and the pages it leads through.</summary>
public sealed class GuideTests : RunningRunner
{
    static UIButton Button(UIBoxBase page, string path) => page.Object.Find(path)!.Get<UIButton>()!;

    static bool IsShown(string part) => UIManager.Instance.GetUIPage<GuidePanel>() is { pIsShow: true } overlay && Shows(overlay, part);

    [Fact]
    public void An_open_guide_begins_on_the_road_and_leaves_it_free()
    {
        Player.GuideGroup[1] = 0;
        GameProgram.Start();
        Until(() => States.pCurrentGS is GSGame && IsShown("Tips/Img01"));
        Assert.Equal((1, false), (DataCenter.Instance.PassData.curGamePass, IsShown("Mask")));
        Until(() => !UIManager.Instance.IsShown<GuidePanel>());
        Assert.True(GuideManager.IsOpen(1));

        // The first result closes the group: the next start leads to the menu.
        var result = Open<DLVictoryPanel>();
        world.Run(0.5f);
        Click(Button(result, "Content/NextBtn").Object);
        Until(() => States.pCurrentGS is GSMain);
        Assert.False(GuideManager.IsOpen(1));
    }

    [Fact]
    public void A_step_lifts_its_button_out_of_the_dark_and_is_given_once()
    {
        StartGame();
        var hub = Open<MainPanel>();
        var (button, other) = (Button(hub, "SystemBtn"), Button(hub, "TouShuBtn"));
        void Give(IGuide step) => GuideManager.Instance.StartGuide(step);

        // A new player has no open group, and the second one waits for the first.
        Give(new GuidStep6NextPass(button));
        Assert.False(UIManager.Instance.IsShown<GuidePanel>());
        (Player.GuideGroup[1], Player.GuideGroup[2]) = (0, 0);
        Give(new GuidStep9CloseSeconPass(button));
        Assert.False(UIManager.Instance.IsShown<GuidePanel>());
        Give(new GuidStep6NextPass(button));
        Press(hub, "SystemBtn");
        Assert.Equal((false, true), (GuideManager.IsOpen(1), GuideManager.IsOpen(2)));

        Player.GuideGroup[0] = 0;
        Give(new GuidStep19GrowPet(other));
        Give(new GuidStep11StartCharacter(button));
        world.Run(0.2f);
        Assert.True(IsShown("Mask"));
        Click(other.Object);
        Assert.False(UIManager.Instance.IsShown<DLTouSuPanel>());
        Click(button.Object);
        Assert.Equal((false, true), (UIManager.Instance.IsShown<GuidePanel>(), UIManager.Instance.IsShown<DLSettingPanel>()));
        Press(hub, "TouShuBtn"); // the step before can end, too
        Assert.Equal([11, 19], Player.FinishedGuides);
        Give(new GuidStep11StartCharacter(button));
        Assert.False(UIManager.Instance.IsShown<GuidePanel>());
    }

    [Fact]
    public void A_new_role_is_turned_to_taken_and_run_with()
    {
        StartGame();
        (Player.GuideGroup[3], Player.GuideGroup[4]) = (1, 0);
        var hub = Open<MainPanel>();
        string[] buttons = ["SystemBtn", "SignUpBtn", "TouShuBtn"]; // any three
        GuideManager.Instance.StartGuide(new GuidStep14StartCharacter(Button(hub, buttons[0]), Button(hub, buttons[1]), Button(hub, buttons[2]), 2));
        foreach (var button in (string[])[buttons[0], .. buttons])
        {
            Assert.True(IsShown("Mask") && Shows(hub, button + "/PointFinger"));
            Press(hub, button);
        }
        Assert.Equal((false, 0), (UIManager.Instance.IsShown<GuidePanel>(), GuideManager.Instance.GuideDic.Count));
        Assert.True(DataCenter.Instance.RoleDataHandle.CheckStateUnlock(GuidStep14StartCharacter.NewRole));
    }

    [Fact]
    public void Two_jumps_are_taught_one_after_the_other()
    {
        StartGame();
        Player.GuideGroup[1] = 0;
        var jump = Button(Open<MainPanel>(), "SystemBtn");
        GuideManager.Instance.StartGuide(new GuidStep5DoubleJump(jump));
        foreach (var tip in (string[])["Tips/Img04_1", "Tips/Img04_2"])
        {
            Assert.Equal(1, TimeManager.timeScale);
            for (var ticks = 0; !IsShown(tip); ticks++)
            {
                Assert.True(ticks < 600);
                world.Tick();
                GuideManager.Instance.Update(TimeManager.deltaTime);
            }
            Assert.Equal(0, TimeManager.timeScale);
            Click(jump.Object);
        }
        Assert.Equal((1f, false), (TimeManager.timeScale, UIManager.Instance.IsShown<GuidePanel>()));
    }

    [Fact]
    public void The_battle_space_teaches_to_fight_and_counts_down_after_a_pause()
    {
        Player.GuideGroup[1] = 0;
        GameProgram.Start();
        UntilIn<GSGame>();
        States.SwitchGS(new GSBattle(EGameMode.NormalGame));
        Until(UIManager.Instance.IsShown<BattleSpacePanel>);
        var hud = UIManager.Instance.GetUIPage<BattleSpacePanel>()!;
        Assert.False(Shows(hud, "PlayerCtr/SpecialBtn"));
        hud.Hide();
        world.Run(4);
        Assert.Equal(1, TimeManager.timeScale);
        hud.Show();
        Until(() => IsShown("Tips/Img08"));
        Assert.Equal(0, TimeManager.timeScale);
        Click(Button(hud, "PlayerCtr/FightBtn").Object);
        Until(() => IsShown("Tips/Img09"));
        Click(Button(hud, "PlayerCtr/SpecialBtn").Object);
        Assert.Equal((1f, false), (TimeManager.timeScale, UIManager.Instance.IsShown<GuidePanel>()));

        Press(hud, "PlayerCtr/PauseBtn");
        Assert.Equal((0f, false), (TimeManager.timeScale, hud.pIsShow));
        Press(UIManager.Instance.GetUIPage<DLPausePanel>()!, "InfoList/ContinueBtn");
        world.Run(0.5f);
        Assert.Equal((0f, true), (TimeManager.timeScale, Shows(hud, "CountTimeNum/3")));
        Until(() => TimeManager.timeScale == 1);
    }

    [Theory]
    [InlineData(90, 1f, "x2")]
    [InlineData(75, 0.5f, "x2")]
    [InlineData(31, 1 / 30f, "x1")]
    [InlineData(15, 0.5f, null)]
    [InlineData(0, 0f, null)]
    public void A_boss_has_three_bars(int hp, float bar, string? more)
    {
        StartGame();
        var hud = Open<BattleSpacePanel>();
        hud.Object.Find("InfoList/BossAims")!.SetActive(true);
        hud.BossHPShow(90, 91);
        hud.BossHPShow(90, hp);
        Assert.Equal(bar, hud.Object.Find("InfoList/BossAims/BossHPSlider")!.Get<Slider>()!.Value, 0.001f);
        Assert.Equal(more, Shows(hud, "InfoList/BossAims/HPNum") ? Text(hud, "InfoList/BossAims/HPNum") : null);
    }
}
