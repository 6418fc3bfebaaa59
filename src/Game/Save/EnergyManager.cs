namespace FiveLanes.Game;

/// <summary>The runner game's stamina, which grows back with time, also while the game is closed.</summary>
public sealed class EnergyManager : SystemBase
{
    public static EnergyManager Instance => World.Current.Single<EnergyManager>();

    public int EneryInit() => 0;

    /// <summary>Whether the player can pay for a stage.</summary>
    public bool EneryEnough() => false;

    /// <summary>Time until the next point, "02:05"; empty at the limit.</summary>
    public string EngeryShowTime() => "";

    /// <summary>Pays for a stage and starts it anew out of a run.</summary>
    public void EneryPauseAction() { }

    /// <summary>Pays for a stage and starts it.</summary>
    public void EneryPassInfoAction() { }

    /// <summary>Offers stamina when there is too little for a stage.</summary>
    public void EnergyPackageControl() { }

    public void EnergyPackage() { }

    public void EnergyPackageShow() { }
}
