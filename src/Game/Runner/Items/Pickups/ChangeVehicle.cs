namespace FiveLanes.Game;

/// <summary>Turns the player's car into a plane, or back.</summary>
public sealed class ChangeVehicle : PropsBase
{
    public EVehicle VehicleType = EVehicle.Plane;

    public ChangeVehicle() => pItemType = EItemType.Vehicle;

    protected override void OnPick() => PlayerCar?.pCarAI.ChangeVehicle(VehicleType);
}
