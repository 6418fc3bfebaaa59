namespace FiveLanes.Game.Tests;

/// <summary>Lists, rows, effects and picture films of the pages, and the eye of the menu's scene.</summary>
public sealed class PagePartTests
{
    readonly World world = World.New();

    SceneObject Put(SceneObject? parent, float y, Vector2 size)
    {
        var thing = new SceneObject("part", parent);
        var rect = thing.Add<Rect>();
        (rect.Size, rect.Pos) = (size, new(0, y));
        return thing;
    }

    [Fact]
    public void A_repeat_button_hidden_under_the_finger_falls_silent()
    {
        var (button, calls) = (Put(null, 0, new(100)).Add<UIRepeatButton>(), 0);
        button.OnBindEventPress(_ => calls++);
        button.OnButtonDown();
        world.Run(1.2f);
        Assert.Equal(2, calls);
        button.Object.SetActive(false);
        button.Object.SetActive(true);
        world.Run(1.2f);
        Assert.Equal(2, calls);
    }

    [Fact]
    public void Tabs_that_a_page_looks_up_again_are_the_same()
    {
        var row = Put(null, 0, new(200, 100));
        for (var i = 0; i < 2; i++)
        {
            var tab = Put(row, 0, new(100));
            tab.Name = $"{i}";
            Put(tab, 0, new(50)).Name = "Img";
        }
        var tabs = row.Add<UITabs>();
        tabs.Create();
        tabs.Create();
        ((ITakesClick)row.Children[0].Get<UIButtonImg>()!).OnClick(default);
        Assert.Equal(0, tabs.Chosen);
    }

    [Theory]
    [InlineData(7, 5, BtnState.BtnHadGet, BtnState.BtnHadGet, "5/5", 1f)]
    [InlineData(2, 5, BtnState.BtnGoFinish, BtnState.BtnGoFinish, "2/5", 0.4f)]
    [InlineData(0, 0, BtnState.BtnGoFinish, BtnState.BtnCanGet, null, 1f)]
    public void A_task_counts_up_to_its_goal(int now, int goal, BtnState given, BtnState shown, string? text, float bar)
    {
        var thing = Put(null, 0, new(400, 100));
        foreach (var name in (string[])["AchieveTxt", "ProcessTxt", "ObtainTxt", "GetBtn"]) Put(thing, 0, new(50)).Name = name;
        thing.Find("ProcessTxt")!.Add<Label>();
        var slider = new SceneObject("ProcessSlider", thing).Add<Slider>();
        var row = thing.Add<UITaskDot>();
        row.Create();
        row.Refresh(new("Image/DLCommon/", "", RunnerProp.Gold, 100, BtnState.BtnGoFinish, ProcessCur: 0, ProcessMax: 0));
        row.Refresh(new("Image/DLCommon/", "", RunnerProp.Gold, 100, given, ProcessCur: now, ProcessMax: goal));
        var label = thing.Find("ProcessTxt")!;
        Assert.Equal((shown, text, bar), (row.BtnIndex, label.Active ? label.Get<Label>()!.Text : null, slider.Value));
    }

    [Fact]
    public void Only_the_film_in_real_time_goes_on_in_a_pause()
    {
        T Film<T>() where T : UMovie, new()
        {
            var film = Put(null, 0, new(50)).Add<T>();
            film.lSprites = ["a", "b", "c"];
            film.fSep = 0.1f;
            return film;
        }
        var (film, paused) = (Film<UIMovie>(), Film<UMovie>());
        var rounds = 0;
        void Count() => rounds++;
        film.RegistMovieEvent(0, Count);
        TimeManager.Instance.GamePause();
        world.Run(0.75f);
        Assert.Equal((3, 0), (rounds, paused.curFrame));
        film.UnregistMovieEvent(0, Count);
        world.Run(1);
        Assert.Equal(3, rounds);
    }

    [Fact]
    public void Effects_of_pages_end_by_themselves_or_by_their_number()
    {
        GameProgram.Start();
        var page = Put(null, 0, new(1280, 720));
        page.SurvivesLoads = true;
        EffectSometing Play(bool loop) => MiscUIAnimationManager.Instance.PlayEffect(page, "Prefabs/Effects/40088", Vector3.One, loop);
        var (first, second, third) = (Play(true), Play(true), Play(false));
        Assert.Equal((1, 2, 3), (first.EffectID, second.EffectID, third.EffectID));
        MiscUIAnimationManager.Instance.StopEffect(1);
        MiscUIAnimationManager.Instance.StopEffect(7);
        world.Run(5);
        Assert.Equal((false, true, false), (first.pSystem.Alive(), second.pSystem.Alive(), third.pSystem.Alive()));
    }

    [Fact]
    public void The_eye_of_the_scene_arrives_exactly()
    {
        var eye = UISceneCameraManager.Instance!;
        eye.StartMove(new(3, 2, 1), true, new(0, 90, 0), true, 2);
        eye.StartFOV(40, 2);
        world.Run(6);
        Assert.Equal(new(3, 2, 1), eye.pCamera.Object.LocalPosition);
        Assert.Equal(40, eye.pCamera.FieldOfView, 0.05f);
        Assert.Same(eye, UISceneCameraManager.Instance);
    }

    [Fact]
    public void The_show_before_a_run_ends_once_and_gives_the_camera_back()
    {
        CameraManager.Instance.Init();
        var eye = CameraManager.Instance.pMainCamera!.pCamera!.Object;
        var (show, ends) = (new GameShowUnit(), 0);
        show.SetCallBack(() => ends++);
        show.Init();
        Assert.NotNull(eye.Parent);
        for (var i = 0; i < 12; i++) show.Update(0.5f);
        show.Destroy();
        Assert.Equal((1, null), (ends, eye.Parent));
    }
}
