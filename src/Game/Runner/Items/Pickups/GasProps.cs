namespace FiveLanes.Game;

/// <summary>Fuel on the road.</summary>
public sealed class GasProp : PropsBase
{
    public int EnergyCount = 500;

    protected override void OnPick()
    {
        TaskManager.Instance.TaskCollion(TaskStyle.Oil);
        Player?.Refuel(EnergyCount);
    }
}

/// <summary>Fuel for whoever drives through.</summary>
public sealed class GasStation : PropsBase
{
    public int mGasRefilled;

    public GasStation() => pItemType = EItemType.GasStation;

    protected override void OnPick() => Player?.Refuel(mGasRefilled);
}
