using FiveLanes.Game;

namespace FiveLanes.Desktop.Tests;

/// <summary>A race without rules: twelve pieces of road, five racers, three hundred coins, effects, and a page before it all.</summary>
public sealed class Yard : Scene
{
    const float PieceLength = 200, LaneWidth = 4.8f;

    static readonly string[] Pieces =
        ["start", "woods", "village", "rocks", "open", "party", "woods", "narrow", "village", "open", "woods", "rocks"];

    static readonly (string Driver, string Vehicle, string Ride, string Effect)[] Racers =
    [
        ("driver_panda", "bicycle_panda", "ride_bicycle", "dust"), ("driver_elephant", "jeep", "ride_jeep", "splash"),
        ("driver_hare", "motorcycle", "ride_motorcycle", "dust"), ("driver_croc", "", "ride_skates", "confetti"),
        ("driver_axolotl", "scooter", "ride_scooter", "dust"),
    ];

    public override void Build()
    {
        Put("Models/sky_forest", Vector3.Zero);
        for (var i = 0; i < Pieces.Length; i++) Put($"Prefabs/GameScene/Road/forest_{Pieces[i]}", new(0, 0, i * PieceLength));
        for (var i = 0; i < 300; i++) Put("Models/coin", new((i / 10 % 5 - 2) * LaneWidth, 1.2f, 30 + i * 4)).Add<Turning>();
        for (var i = 0; i < Racers.Length; i++) BuildRacer(i);
        BuildPage();
    }

    static void BuildRacer(int number)
    {
        var (model, vehicle, ride, effect) = Racers[number];
        var racer = new SceneObject(model) { Position = new((number - 2) * LaneWidth, 0, number == 2 ? 10 : 13 + number * 7 % 5 * 4) };
        racer.Add<Riding>();
        var driver = Put("Models/" + model, Vector3.Zero, racer);
        if (vehicle != "") Put("Models/" + vehicle, Vector3.Zero, driver.Find("Root"));
        var clips = driver.Add<Animator>();
        clips.Clips = "Models/" + ride;
        clips.Play("Drive");
        racer.Add<Effects>().Path = "Prefabs/Effects/" + effect;
        if (number != 2) return;
        var eye = new SceneObject("eye", racer).Add<Camera>();
        eye.Object.LocalPosition = new(0, 5.2f, -9);
        eye.Object.LocalEuler = new(14, 0, 0);
    }

    static void BuildPage()
    {
        UIManager.Instance.Init();
        var page = new SceneObject("Page", UIManager.Instance.pUIPageRoot);
        page.Add<Rect>().Anchor = [0, 0, 1, 1];
        Write(Element(page, new(0, 310), default), "试车 <color=#FFCF24>五条赛道</color>", 56).Edge = Color.Parse("2B2350");

        var card = Element(page, new(-520, 210), new(200, 260));
        Draw(card, "Image/Common/card", Color.White);
        var portrait = ShowModel("Prefabs/Characters/1101_UI", Element(card, default, new(190, 240)));
        (portrait.Orthographic, portrait.OrthographicSize) = (true, 1.6f);

        var view = Element(page, new(500, 130), new(240, 300));
        Draw(view, "Image/Common/panel", Color.White);
        var clip = Element(view, default, new(200, 260));
        clip.Add<Clip>();
        var list = Element(clip, default, default);
        (list.Get<Rect>()!.Anchor, list.Get<Rect>()!.Pivot) = ([0, 1, 1, 1], new(0.5f, 1));
        (list.Add<Grid>().Cell, list.Get<Grid>()!.Columns) = (new(190, 80), 1);
        view.Add<ScrollView>().Content = list;
        foreach (var clipName in (string[])["Drive", "JumpStart", "SprintStart", "TurnAbout", "Blast", "End"])
        {
            var button = Element(list, default, new(180, 76));
            Draw(button, "Image/Common/button_green_normal", Color.White);
            Write(Element(button, new(0, 4), default), clipName, 26).Edge = Color.Parse("2B2350");
            var pressed = button.Add<UIButton>();
            pressed.Create();
            pressed.Init();
            pressed.OnBindEventClick(_ => World.Current.FindAll<Animator>().ForEach(racer => racer.SetTrigger(clipName)));
        }
        page.Add<Canvas>();
    }

    sealed class Riding : Component
    {
        const float Speed = 40;

        protected override void FixedUpdate()
        {
            var at = Object.Position;
            Object.Position = at with { Z = at.Z + Speed * World.Current.Clock.Delta };
            if (at.Z < PieceLength * (Pieces.Length - 3)) return;
            Object.Position = at with { Z = at.Z - PieceLength * (Pieces.Length - 3) };
            Object.Snap();
        }
    }

    sealed class Turning : Component
    {
        protected override void Update() => Object.LocalRotation = Turn.FromEuler(0, (float)(World.Current.Clock.Now * 180 % 360), 0);
    }

    /// <summary>Starts its effect every second.</summary>
    sealed class Effects : Component
    {
        public string Path = "";
        SceneObject? effect;

        protected override void Update()
        {
            if (World.Current.Clock.Ticks % 60 != 0) return;
            effect ??= Put(Path, Vector3.Zero, Object);
            effect.SetActive(false);
            effect.SetActive(true);
        }
    }
}
