namespace FiveLanes.Game;

/// <summary>What a thing on the road does by itself. Obstacles, monsters, animals and bosses have their clock, clips and eyes from here.</summary>
public abstract class ThingLogic<T>(T owner) : LogicBase where T : XCItemBase
{
    protected T Owner => owner;
    protected SceneObject Thing => owner.Object;
    protected ClipPlayer? Clips => field ??= Thing.GetBelow<ClipPlayer>(inactive: true);

    /// <summary>Seconds into what it does now.</summary>
    protected float mTimePass { get; private set; }

    protected override void OnActive() => mTimePass = 0;
    protected override void OnLogicUpdate(float deltaTime) => mTimePass += deltaTime;

    /// <summary>Begins something else: a clip, and another one after it.</summary>
    protected void Do(string? clip = null, string? next = null)
    {
        mTimePass = 0;
        if (clip != null) Clips?.Play(clip);
        if (next != null) Clips?.Queue(next);
    }

    /// <summary>Who is on the road is nearer than this.</summary>
    protected bool Sees(float distance) => Traveller.Current?.Body is { } player && Vector3.Distance(player.Position, Thing.Position) < distance;
}
