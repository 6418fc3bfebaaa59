namespace FiveLanes.Game;

public interface IEnergy
{
    void OnEnergyChange(float energy);
}

/// <summary>The fuel of a car. While it is switched on, it starts full and runs down.</summary>
public sealed class EnergyLogic : LogicBase
{
    readonly NotifyList<IEnergy> mNotifyList = new();
    CarAIBase? mParentLogic;

    public int pCurrentEnergy { get; private set; }

    CarData? Data => mParentLogic?.pAttachCar?.pCarData;

    public void SetAttachLogic(CarAIBase ai) => mParentLogic = ai;
    public void RegisterNotify(IEnergy listener) => mNotifyList.AddListener(listener);
    public void UnregisterNotify(IEnergy listener) => mNotifyList.RemoveListener(listener);

    public void AddEnergy(int energy) => Set(pCurrentEnergy + energy);

    protected override void OnActive() => pCurrentEnergy = Data?.MaxEnergy ?? pCurrentEnergy;

    // In whole units: each tick takes at least one.
    protected override void OnLogicUpdate(float deltaTime) => Set((int)(pCurrentEnergy - (Data?.ConsumeSecondEnergy ?? 0) * deltaTime));

    void Set(int energy)
    {
        energy = Math.Max(energy, 0);
        if (energy == pCurrentEnergy) return;
        pCurrentEnergy = energy;
        mNotifyList.Notify(listener => listener.OnEnergyChange(pCurrentEnergy));
    }
}
