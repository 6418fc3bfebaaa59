namespace FiveLanes.Game;

/// <summary>Runs a time down to 0.</summary>
public sealed class BellCheck : Component
{
    /// <summary>Seconds left.</summary>
    public float PropTime { get; private set; }

    public void Init(float time) => PropTime = time;

    protected override void Update() => PropTime = Math.Max(PropTime - TimeManager.deltaTime, 0);
}
