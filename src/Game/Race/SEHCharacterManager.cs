namespace FiveLanes.Game;

/// <summary>Who takes part in the race.</summary>
public sealed class SEHCharacterManager : SingletonNoMono<SEHCharacterManager>
{
    /// <summary>The player's racer; null outside a race.</summary>
    public SEHPlayer? pPlayer { get; private set; }

    /// <summary>The opponents, in the order of their creation.</summary>
    public List<SEHAIPlayer> pLstAIPlayer { get; } = [];

    /// <summary>A driver, posed for his vehicle.</summary>
    public SceneObject? CreatePlayerModel(string _playerName, string _carName) => null;

    /// <summary>A driver in his little plane.</summary>
    public SceneObject? CreatePlaneModel(string _name) => null;

    /// <summary>Reads the racers' models ahead of the race.</summary>
    public void AdvanceResLoad() { }

    /// <summary>Makes racers, camera, start, opponents' drivers and ranking of one race.</summary>
    public void Start() { }

    /// <summary>Ends the last race's racers.</summary>
    public void Release() { }
}
