namespace FiveLanes.Game;

// Pickups that do something to the player's car.

public sealed class MagnetProp : FuncProp
{
    protected override void OnPick()
    {
        PlaySound("Prop");
        PlayerCar?.pCarAI.Magnet();
    }
}

/// <summary>Takes one hit.</summary>
public sealed class ShieldProp : FuncProp
{
    protected override void OnPick()
    {
        PlaySound("Prop");
        PlayerCar?.pCarAI.Invicible(1);
    }
}

public sealed class GasProp : PropsBase
{
    public int EnergyCount = 500;

    protected override void OnPick()
    {
        TaskManager.Instance.TaskCollion(TaskStyle.Oil);
        PlayerCar?.pCarAI.AddEnergy(EnergyCount);
    }
}

public sealed class GasStation : PropsBase
{
    public int mGasRefilled;

    public GasStation() => pItemType = EItemType.GasStation;

    protected override void OnPick() => PlayerCar?.pCarAI.AddEnergy(mGasRefilled);
}

/// <summary>A piece of energy.</summary>
public sealed class N2OProp : PropsBase
{
    protected override void OnPick()
    {
        GameData.Instance.Spec_Energy++;
        PlaySound("Prop");
        PlayerCar?.CollectionEnergy();
    }
}

public sealed class RocketFire : PropsBase
{
    protected override void OnPick() => PlayerCar?.pCarAI.RocketFires();
}

/// <summary>Leads the car along a path: its children, in their order.</summary>
public sealed class DriftLine : PropsBase
{
    /// <summary>Below 0: the car's top speed.</summary>
    public float Desired_Velocity = 60;

    public DriftLine() => pItemType = EItemType.Pathing;

    protected override void OnPick()
    {
        if (PlayerCar is not { } car || Object.Children.Count == 0) return;
        List<WayPoint> path = [new(car.GetCarPosition() with { X = 0 }), .. Object.Children.Select(point => new WayPoint(point.Position))];
        for (var i = 1; i < path.Count; i++)
        {
            path[i - 1].Fwd = WayPoint.GetVector(path[i - 1], path[i]);
            path[i - 1].Rot = Turn.Towards(path[i - 1].Fwd);
        }
        car.pCarAI.SetPathing(PathHelper.CalculateWayPoint(path, Desired_Velocity < 0 ? car.pCarData.MaxSpeed : Desired_Velocity));
    }
}
