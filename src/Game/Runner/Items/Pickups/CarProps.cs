namespace FiveLanes.Game;

// Pickups that only a car can use.

public sealed class RocketFire : PropsBase
{
    protected override void OnPick() => (Player as HostPlayerCar)?.pCarAI.RocketFires();
}

/// <summary>Turns the player's car into a plane, or back.</summary>
public sealed class ChangeVehicle : PropsBase
{
    public EVehicle VehicleType = EVehicle.Plane;

    public ChangeVehicle() => pItemType = EItemType.Vehicle;

    protected override void OnPick() => (Player as HostPlayerCar)?.pCarAI.ChangeVehicle(VehicleType);
}

/// <summary>Leads the car along a path: its children, in their order.</summary>
public sealed class DriftLine : PropsBase
{
    /// <summary>Speed on the path; below 0: the car's top speed.</summary>
    public float Desired_Velocity = 60;

    public DriftLine() => pItemType = EItemType.Pathing;

    protected override void OnPick()
    {
        if (Player is not HostPlayerCar car || Object.Children.Count == 0) return;
        List<WayPoint> path = [new(car.GetCarPosition() with { X = 0 }), .. Object.Children.Select(point => new WayPoint(point.Position))];
        for (var i = 1; i < path.Count; i++)
        {
            path[i - 1].Fwd = WayPoint.GetVector(path[i - 1], path[i]);
            path[i - 1].Rot = Turn.Towards(path[i - 1].Fwd);
        }
        car.pCarAI.SetPathing(PathHelper.CalculateWayPoint(path, Desired_Velocity < 0 ? car.pCarData.MaxSpeed : Desired_Velocity));
    }
}
