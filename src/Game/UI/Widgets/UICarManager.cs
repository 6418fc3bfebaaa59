namespace FiveLanes.Game;

/// <summary>The cars of the main menu, of which one shows at a time.</summary>
public sealed class UICarManager : Component
{
    readonly Dictionary<int, SceneObject> mDicCar = [];

    /// <summary>Shown last, 0 before. Which one the player has chosen stands in the record.</summary>
    public int pCarId { get; private set; }

    /// <summary>The last ordinary car.</summary>
    public int pLastCarId { get; set; }

    /// <summary>The car to come back to after the driver with wheels of his own; 0 while another one is chosen.</summary>
    public int pLastCarSpecial { get; set; }

    public void Create()
    {
        foreach (var id in MainSceneDef.Instance.pCarName)
        {
            if (GameSpawnManager.Instance.SpawnUI($"{id}", $"Prefabs/UICar/{id}", 1) is not { } car) continue;
            car.SetActive(false);
            car.SetParent(Object, keepPlace: false);
            car.LocalPosition = Vector3.Zero;
            car.LocalRotation = Quaternion.Identity;
            car.LocalScale = Vector3.One;
            mDicCar[id] = car;
        }
        pCarId = pLastCarId = pLastCarSpecial = 0;
    }

    public int GetCurCarId() => pCarId != 0 ? pCarId : MainSceneDef.Instance.pCarName[0];

    public void ActiveCar(int index)
    {
        pCarId = index;
        if (index == RCPlayerData.SpecialCar) pLastCarSpecial = pLastCarId;
        else (pLastCarId, pLastCarSpecial) = (index, 0);
        // The driver with wheels of his own has no vehicle beside him.
        foreach (var (id, car) in mDicCar) car.SetActive(id == index && index != RCPlayerData.SpecialCar);
    }

    public void HideAllCar()
    {
        foreach (var car in mDicCar.Values) car.SetActive(false);
    }

    public void HideCar(int index) => mDicCar.GetValueOrDefault(index)?.SetActive(false);

    /// <summary>Gives the cars back to their pool and destroys itself.</summary>
    public void Release()
    {
        foreach (var car in mDicCar.Values) GameSpawnManager.Instance.DespawnUI(car);
        mDicCar.Clear();
        Object.Destroy();
    }
}
