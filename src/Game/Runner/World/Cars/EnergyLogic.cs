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

    /// <summary>Fuel that was used, but is less than a whole unit.</summary>
    float mUsed;

    public int pCurrentEnergy { get; private set; }

    CarData? Data => mParentLogic?.pAttachCar?.pCarData;

    public void SetAttachLogic(CarAIBase ai) => mParentLogic = ai;
    public void RegisterNotify(IEnergy listener) => mNotifyList.AddListener(listener);
    public void UnregisterNotify(IEnergy listener) => mNotifyList.RemoveListener(listener);

    public void AddEnergy(int energy) => Set(pCurrentEnergy + energy);

    protected override void OnActive() => (pCurrentEnergy, mUsed) = (Data?.MaxEnergy ?? pCurrentEnergy, 0);

    protected override void OnLogicUpdate(float deltaTime)
    {
        mUsed += (Data?.ConsumeSecondEnergy ?? 0) * deltaTime;
        var whole = (int)mUsed;
        mUsed -= whole;
        AddEnergy(-whole);
    }

    void Set(int energy)
    {
        energy = Math.Max(energy, 0);
        if (energy == pCurrentEnergy) return;
        pCurrentEnergy = energy;
        NotifyEnergyChange();
    }

    /// <summary>Tells how much there is; switching it on tells nobody.</summary>
    public void NotifyEnergyChange() => mNotifyList.Notify(pCurrentEnergy, static (listener, energy) => listener.OnEnergyChange(energy));
}
