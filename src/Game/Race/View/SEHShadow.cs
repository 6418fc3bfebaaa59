namespace FiveLanes.Game;

/// <summary>A shadow on the road below a racer, or below anything else that has none of its own.</summary>
public sealed class SEHShadow : Component
{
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
        if (!RenderShadow.Lay(Object, target, target.Position, -OutOfSight)) Object.Position = target.Position with { Y = OutOfSight };
    }
}
