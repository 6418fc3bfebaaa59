namespace FiveLanes.Game;

public sealed class GasProp : PropsBase
{
    public int EnergyCount = 500;

    protected override void OnPick()
    {
        TaskManager.Instance.TaskCollion(TaskStyle.Oil);
        Player?.Refuel(EnergyCount);
    }
}

public sealed class GasStation : PropsBase
{
    public int mGasRefilled;

    public GasStation() => pItemType = EItemType.GasStation;

    protected override void OnPick() => Player?.Refuel(mGasRefilled);
}
