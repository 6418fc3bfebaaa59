namespace FiveLanes.Game;

/// <summary>The player's car and the traffic around it. The runner's stage ticks it.</summary>
public sealed partial class CarManager : SystemBase
{
    /// <summary>Template of each vehicle.</summary>
    const string ROLECAR = "Prefabs/MSCar/{0}";

    static readonly Vector3 StartPlace = new(0, 1, 3);

    public static CarManager Instance => World.Current.Single<CarManager>();

    public HostPlayerCar? pHostPlayerCar { get; private set; }

    /// <summary>The player's car for the role and vehicle in use, with a full tank, and the stage's traffic.</summary>
    public void CreateCar()
    {
        var data = DataCenter.Instance;
        var stage = PassData.dataMap.GetValueOrDefault(data.PassData.curGamePass) ?? new();
        CreateHostCar(data.RoleDataHandle.curUseID, data.VehicleDataHandle.curUseID)?.pCarAI.pEnergyLogic.Active();
        ChangeObCarParam(new()
        {
            mOrgCarCount = stage.NormalCarCount, mOrgCarDelta = stage.NormalCarDelta,
            mSprintCarCount = stage.SprintCarCount, mSprintCarDelta = stage.SprintCarDelta, mSprintCarTime = stage.SprintTime,
            mCarForwordDistance = stage.CarForwordDistance, mCarSpace = stage.CarSpace, mCarScoreAddition = stage.CarScoreAddition,
        });
    }

    /// <returns>The present one, if there is one.</returns>
    public HostPlayerCar? CreateHostCar(int roleId, int vehicleId)
    {
        if (pHostPlayerCar != null) return pHostPlayerCar;
        var path = string.Format(ROLECAR, vehicleId);
        if (!RoleVehicleLevelData.dataMap.TryGetValue(DataCenter.Instance.VehicleDataHandle.GetLevelDataMap(vehicleId), out var row)
            || World.Current.Assets.Template(path) is not { } template)
        {
            Logger.Error($"Missing {path} or its data");
            return null;
        }
        var car = template.Copy();
        car.Position = Rays.First(StartPlace, -Vector3.UnitY, StartPlace.Y + 1, 1 << LayerDefine.LAYER_GROUND_INDEX)?.Point ?? StartPlace;
        HeroManager.Instance.CreateHero(roleId, car);
        return pHostPlayerCar = Begin(new HostPlayerCar(), path, car.GetOrAdd<HostCarBehaviour>(), new()
        {
            MaxSpeed = row.MaxSpeed, MinSpeed = row.MinSpeed, TotalAccTime = row.TotalAccTime, N2OTime = row.N2OTime,
            MaxEnergy = row.MaxEnergy, MinEnergy = row.MinEnergy, ConsumeSecondEnergy = row.ConsumeSecondEnergy,
            Hp = DataCenter.Instance.PassData.curGamePass == 0 ? DLGameGlobalData.Instance.LevelStartHp : row.HP,
        });
    }

    static T Begin<T>(T car, string path, CarBehaviour body, CarData data) where T : XCMCarBase
    {
        var table = new ParamTable();
        table.SetString(XCMCarBase.CFG.MODEL_PATH, path);
        table.SetObject(XCMCarBase.CFG.CAR_DATA, data);
        car.SetBehaviour(body);
        car.SetParam(table);
        car.Init();
        return car;
    }

    /// <summary>The player's car waits for its road. The traffic doesn't: he couldn't remember it, and would run into it when he comes back.</summary>
    public void PutAside()
    {
        pHostPlayerCar?.Show(false);
        RemoveTraffic();
    }

    protected override void OnSystemUpdate(float deltaTime)
    {
        if (pHostPlayerCar == null) return;
        pHostPlayerCar.Update(deltaTime);
        UpdateTraffic(pHostPlayerCar, deltaTime);
    }

    protected override void OnSystemLevelGoingUnload() => ReleaseRes();
    protected override void OnSystemDestroy() => ReleaseRes();

    public void ReleaseRes()
    {
        ReleaseTraffic();
        pHostPlayerCar?.Destroy();
        pHostPlayerCar = null;
    }
}
