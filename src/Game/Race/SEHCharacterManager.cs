namespace FiveLanes.Game;

/// <summary>Who takes part in the race.</summary>
public sealed class SEHCharacterManager : SingletonNoMono<SEHCharacterManager>
{
    /// <summary>Reads the racers' models ahead of the race.</summary>
    public void AdvanceResLoad() { }

    /// <summary>Makes racers, camera, start, opponents' drivers and ranking of one race.</summary>
    public void Start() { }

    /// <summary>Ends the last race's racers.</summary>
    public void Release() { }
}
