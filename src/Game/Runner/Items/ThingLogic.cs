namespace FiveLanes.Game;

/// <summary>
/// What a thing on the road does by itself: the clock, clips and senses that obstacles, monsters, animals and bosses share.
/// </summary>
public abstract class ThingLogic<T> : LogicBase where T : XCItemBase
{
    /// <summary>To be given before the logic begins.</summary>
    protected T Owner { get; set; } = null!;
    protected SceneObject Thing => Owner.Object;
    protected ClipPlayer? Clips { get => field ??= Thing.GetBelow<ClipPlayer>(inactive: true); set; }

    /// <summary>Seconds since the present action began.</summary>
    protected float mTimePass { get; private set; }

    protected override void OnActive() => mTimePass = 0;
    protected override void OnLogicUpdate(float deltaTime) => mTimePass += deltaTime;

    /// <summary>Begins a new action: plays a clip, and another one after it.</summary>
    protected void Do(string? clip = null, string? next = null)
    {
        mTimePass = 0;
        if (clip != null) Clips?.Play(clip);
        if (next != null) Clips?.Queue(next);
    }

    /// <summary>Whether the player is nearer than this.</summary>
    protected bool Sees(float distance) => Traveller.Current?.Body is { } player && Vector3.Distance(player.Position, Thing.Position) < distance;
}
