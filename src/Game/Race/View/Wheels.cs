namespace FiveLanes.Game;

/// <summary>
/// Turns what turns on a vehicle: the wheels with the distance driven, the pedals with the legs of its driver, a propeller all the time.
/// </summary>
public sealed class Wheels : Component
{
    /// <summary>Degrees a second.</summary>
    const float PropellerSpeed = 900;

    /// <summary>Seconds in which the driver's clips bring the pedals round once.</summary>
    const float PedalRound = 0.8f;

    /// <summary>Degrees that bring the pedals under the feet as a clip begins.</summary>
    const float PedalStart = -60;

    /// <summary>Degrees a second: as fast as the feet go over into another clip.</summary>
    const float PedalSpeed = 1800;

    /// <summary>More units than this at once mean that the vehicle was placed again.</summary>
    const float Jump = 5;

    readonly List<SceneObject> wheels = [];
    SceneObject? pedals, propeller;
    Animator? driver;
    Vector3 before;
    float pedalled;
    bool isRacer, rolls;

    protected override void OnStart()
    {
        wheels.AddRange(Object.Children.Where(static child => child.Name.StartsWith("Wheel", StringComparison.Ordinal)));
        (pedals, propeller) = (Object.Find("Pedals"), Object.Find("Propeller"));
        driver = Object.GetAbove<Animator>() ?? Object.Parent?.GetBelow<Animator>();
        isRacer = Object.GetAbove<SEHCharacter>() != null;
        before = Object.Position;
    }

    // Racers drive in physics steps: wheels that turn in them glide as they do.
    protected override void FixedUpdate()
    {
        if (isRacer) Roll();
    }

    void Roll()
    {
        var way = Vector3.Dot(Object.Position - before, Object.Forward);
        before = Object.Position;
        rolls = way != 0 && MathF.Abs(way) <= Jump;
        if (!rolls) return;
        // A wheel stands on the road, so its middle is as high as its radius.
        foreach (var wheel in wheels)
            wheel.LocalRotation = Quaternion.Normalize(wheel.LocalRotation * Quaternion.CreateFromAxisAngle(Vector3.UnitX, way / wheel.LocalPosition.Y));
    }

    protected override void Animate()
    {
        if (!isRacer) Roll();
        if (propeller != null) propeller.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, PropellerSpeed * TimeManager.deltaTime * MathF.PI / 180);
        // Before the start the drivers already pedal on the spot.
        if (pedals == null || driver == null || !rolls && driver.State != "Drive") return;
        var feet = driver.NormalizedTime * MathF.Max(1, MathF.Round(driver.Length / PedalRound)) % 1 * 360 + PedalStart;
        pedalled = MathLib.WrapAngle(MathLib.RotateTowards(pedalled, feet, PedalSpeed * TimeManager.deltaTime));
        pedals.LocalEuler = new(pedalled, 0, 0);
    }
}
