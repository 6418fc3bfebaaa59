namespace FiveLanes.Game;

/// <summary>A shadow on the road below a racer, or below anything else that has none of its own.</summary>
public sealed class SEHShadow : Component
{
    /// <summary>Above the road, so that neither hides the other.</summary>
    const float Lift = 0.08f;

    /// <summary>The look down begins this far above the racer's feet.</summary>
    const float LookFrom = 0.5f;

    const float OutOfSight = -1000;

    /// <summary>Casts the shadow; null: the parent.</summary>
    public SceneObject? target;

    protected override void OnStart() => target ??= Object.Parent;

    // Moved in the physics step, like the racer, so that both glide together.
    protected override void FixedUpdate()
    {
        if (!target.Alive())
        {
            Log.Error("影子目标空");
            return;
        }
        var place = target.Position;
        if (Rays.First(place + LookFrom * Vector3.UnitY, -Vector3.UnitY, -OutOfSight, 1 << Mover.Ground, target) is not { } road)
        {
            Object.Position = place with { Y = OutOfSight };
            return;
        }
        Object.Position = road.Point + Lift * road.Normal;
        // A racer's model turns in skids and lane changes, the racer himself doesn't.
        Object.Rotation = Turn.OnSlope(Object.Parent!.Forward, road.Normal);
    }
}
