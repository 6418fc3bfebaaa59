namespace FiveLanes.Game;

/// <summary>Whatever the track builder places: a road piece or a thing on the road.</summary>
public abstract class BaseBase : Component
{
    /// <summary>Seconds until a hidden thing is back.</summary>
    public const float MaxScheduledTime = 5;

    /// <summary>What the level says about this one thing: a speed, a row of a table … <see cref="PropType"/> lists the meanings.</summary>
    public string BaseData = "0";

    /// <summary>It wakes when the racer is nearer than this.</summary>
    public float PropStartDis = 60;

    /// <summary>Its scenery moves in every frame once it is awake.</summary>
    public bool UseStepTime;

    /// <summary>Stays on the road when it is touched.</summary>
    public bool TriggerMul;

    /// <summary>A hidden one comes back after <see cref="MaxScheduledTime"/>.</summary>
    [Own] public bool UseScheduledReset;
}
