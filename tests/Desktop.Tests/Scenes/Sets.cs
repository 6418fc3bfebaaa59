using FiveLanes.Game;

namespace FiveLanes.Desktop.Tests;

/// <summary>What stands before a camera without a page that opens it: a button for each.</summary>
public sealed class Sets : Scene
{
    static readonly Color Ink = Color.Parse("2B2350");

    readonly List<Action> cleanUp = [];
    SceneObject buttons = null!;

    public override void Build()
    {
        UIManager.Instance.Init();
        CameraManager.Instance.Init();
        buttons = new("Buttons", UIManager.Instance.pUIPageRoot);
        (buttons.Add<Rect>().Anchor, buttons.Get<Rect>()!.Pos, buttons.Get<Rect>()!.Size) = ([0.5f, 0], new(0, 60), new(1254, 80));
        buttons.Add<Grid>().Cell = new(114, 80);
        buttons.Add<Canvas>();

        var wheel = new UIRouletteSceneUnit();
        Set("Wheel", () => { Look(ECamLogicType.Roulette); wheel.Create(); }, wheel.Release);
        Button("Spin", () =>
        {
            wheel.Turntable1();
            if (wheel.GetRoulette() is { } disc) Tween3DRotation.Begin(disc, 3, new(0, 0, 3000)).method = UITweenerBase.Method.SineOut;
        });

        var tickets = new UIScratchSceneImageUnit();
        Set("Tickets", () => { Look(ECamLogicType.Scratch); tickets.CreateUnit(); }, tickets.Release);
        Button("Win", tickets.DoWin);
        Button("Lose", tickets.DoLose);

        GameShowUnit? show = null;
        Set("Show", () => { Look(ECamLogicType.Openning); (show = new()).Init(); }, () => { show?.Destroy(); show = null; });
        new SceneObject("clock").Add<Ticker>().Tick = time => show?.Update(time);

        SceneObject? driver = null;
        Set("Menu", () =>
        {
            CameraManager.Instance.pMainCamera!.DetachCameraLogic();
            driver = Put("Prefabs/Characters/1101_UI", Vector3.Zero);
            driver.LocalEuler = new(0, 180, 0);
            new UICharacterShadow().InitShadow(driver, 0);
            UISceneCameraManager.Instance!.PlayCameraLoopAni(1);
        }, () => { driver?.Destroy(); UISceneCameraManager.Instance!.Release(); });
        Button("Fly in", () => UISceneCameraManager.Instance!.PlayCameraInAni("1101", 1));
        Button("Near", () => UISceneCameraManager.Instance!.PlayCameraZoomIn(2));

        SceneIdleUnit? pair = null;
        Set("Pair", () =>
        {
            var owned = DataCenter.Instance;
            owned.RoleDataHandle.StateDic[1101] = owned.VehicleDataHandle.StateDic[17101] = 0;
            CameraManager.Instance.pMainCamera!.DetachCameraLogic();
            var eye = CameraManager.Instance.pMainCamera.pCamera!;
            (eye.Object.Position, eye.Object.Euler, eye.FieldOfView, eye.Enabled) = (new(22.56f, 4.79f, 1.5f), new(9.87f, -90, 0), 28, true);
            pair = new();
            pair.AddIdleRoleCar(1101, 17101, new(1, 0, -1), new(0, 0, 3));
            pair.CreateEffect(1101, default);
        }, () => pair?.ReleaseSourse());

        RenderInfoUnit? info = null;
        Set("Info", () =>
        {
            var image = Element(buttons.Parent!, default, new(500, 500));
            image.Add<Canvas>();
            image.Add<Picture>();
            var raw = image.Add<UIRawImage>();
            raw.OnCreate();
            info = new(raw);
            info.AddIdle(1101, default);
            info.CreateEffect(2);
        }, () =>
        {
            info?.ReleaseSourse();
            info = null;
        });
    }

    static void Look(ECamLogicType logic) => CameraManager.Instance.pMainCamera!.ResetLogic(logic);

    void Set(string text, Action open, Action close)
    {
        Button(text, () =>
        {
            foreach (var clean in cleanUp) clean();
            cleanUp.Clear();
            open();
            cleanUp.Add(close);
        });
        if (cleanUp.Count > 0) return;
        open();
        cleanUp.Add(close);
    }

    void Button(string text, Action act)
    {
        var thing = Element(buttons, default, new(106, 70));
        Draw(thing, "Image/Common/button_blue_normal", Color.White);
        Write(Element(thing, new(0, 4), default), text, 26).Edge = Ink;
        var button = thing.Add<UIButton>();
        button.Create();
        button.OnBindEventClick(_ => act());
    }

    sealed class Ticker : Component
    {
        public Action<float>? Tick;

        protected override void Update() => Tick?.Invoke(TimeManager.deltaTime);
    }
}
