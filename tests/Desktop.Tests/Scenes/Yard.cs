namespace FiveLanes.Desktop.Tests;

/// <summary>A race without rules: twelve pieces of road, five racers, three hundred coins.</summary>
public sealed class Yard : Scene
{
    const float PieceLength = 200, LaneWidth = 4.8f;

    static readonly string[] Pieces =
        ["start", "woods", "village", "rocks", "open", "party", "woods", "narrow", "village", "open", "woods", "rocks"];

    static readonly (string Driver, string Vehicle, string Ride)[] Racers =
    [
        ("driver_panda", "bicycle_panda", "ride_bicycle"), ("driver_elephant", "jeep", "ride_jeep"), ("driver_hare", "motorcycle", "ride_motorcycle"),
        ("driver_croc", "", "ride_skates"), ("driver_axolotl", "scooter", "ride_scooter"),
    ];

    public override void Build()
    {
        Put("Models/sky_forest", Vector3.Zero);
        for (var i = 0; i < Pieces.Length; i++) Put($"Prefabs/GameScene/Road/forest_{Pieces[i]}", new(0, 0, i * PieceLength));
        for (var i = 0; i < 300; i++) Put("Models/coin", new((i / 10 % 5 - 2) * LaneWidth, 1.2f, 30 + i * 4)).Add<Turning>();

        for (var i = 0; i < Racers.Length; i++)
        {
            var racer = new SceneObject(Racers[i].Driver);
            racer.Position = new((i - 2) * LaneWidth, 0, i == 2 ? 10 : 13 + i * 7 % 5 * 4);
            racer.Add<Riding>();
            var driver = Put("Models/" + Racers[i].Driver, Vector3.Zero, racer);
            if (Racers[i].Vehicle != "") Put("Models/" + Racers[i].Vehicle, Vector3.Zero, driver.Find("Root") ?? driver);
            var clips = driver.Add<Animator>();
            clips.Clips = "Models/" + Racers[i].Ride;
            clips.Play("Drive");
            if (i != 2) continue;
            var eye = new SceneObject("eye", racer).Add<Camera>();
            eye.Object.LocalPosition = new(0, 5.2f, -9);
            eye.Object.LocalEuler = new(14, 0, 0);
        }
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
}
