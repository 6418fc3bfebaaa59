namespace FiveLanes.Game;

/// <summary>The player's car.</summary>
public sealed class HostPlayerCar : XCMCarBase
{
    public HostPlayerCar() => pCarType = ECAR_TYPE.Host;

    public HostCarAI? pHostCarAI => pCarAI as HostCarAI;

    public void CollectionEnergy() { }
}
