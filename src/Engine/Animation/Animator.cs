namespace FiveLanes.Engine;

/// <summary>
/// Plays the clips of model files on the nodes below its object, one state for each clip. A trigger with a state's name takes
/// effect in the next animation pass; a state that doesn't loop goes on to the state that its clip names, or keeps its last pose.
/// </summary>
public sealed class Animator : Component
{
    /// <summary>Model files whose clips it knows, "Models/ride_jeep".</summary>
    [Template] public string Clips { get; set; } = "";

    /// <summary>State at the first activation.</summary>
    [Template] public string First { get; set; } = "Idle";

    [Template] public float Speed { get; set; } = 1;

    /// <summary>Goes on in a pause.</summary>
    [Template] public bool RealTime { get; set; }

    /// <summary>Name of the present state.</summary>
    public string State { get; private set; } = "";

    /// <summary>1 at the end of the first round, growing on in a loop.</summary>
    public float NormalizedTime { get; private set; }

    /// <summary>Seconds of one round at speed 1.</summary>
    public float Length { get; private set; }

    public bool HasState(string name) => _ = false;
    public void SetTrigger(string name) { }
    public void ResetTrigger(string name) { }
    public void Play(string state, float normalizedTime = 0) { }
    public void CrossFade(string state, float seconds) { }
}
