namespace FiveLanes.Game;

/// <summary>
/// Owner of the runner game's data. Who changes a record in place writes it back here: that tells the pages, then saves.
/// </summary>
public sealed class DataCenter : BindingDataBase
{
    PlayerData? _playerData;
    PassDataHandle? _passData;
    RoleDataHandle? _roleDataHandle;
    VehicleDataHandle? _vehicleDataHandle;
    PetDataHandle? _petDataHandle;
    bool isBossComeUp;

    public static DataCenter Instance => World.Current.Single<DataCenter>();

    public PlayerData PlayerData
    {
        get => _playerData ??= new();
        set => Publish(ClassType.PlayeData, _playerData = value, value.SaveConfigData);
    }

    public PassDataHandle PassData
    {
        get => Loaded(ref _passData);
        set => Publish(ClassType.PassData, _passData = value, value.SaveConfigData);
    }

    public RoleDataHandle RoleDataHandle
    {
        get => Loaded(ref _roleDataHandle);
        set => Publish(ClassType.RoleDataHandle, _roleDataHandle = value, value.SaveConfigData);
    }

    public VehicleDataHandle VehicleDataHandle
    {
        get => Loaded(ref _vehicleDataHandle);
        set => Publish(ClassType.VehicleDataHandle, _vehicleDataHandle = value, value.SaveConfigData);
    }

    public PetDataHandle PetDataHandle
    {
        get => Loaded(ref _petDataHandle);
        set => Publish(ClassType.PetDataHandle, _petDataHandle = value, value.SaveConfigData);
    }

    /// <summary>The record comes first: it loads the settings that the handles hold on to.</summary>
    T Loaded<T>(ref T? handle) where T : class, new()
    {
        _ = PlayerData;
        return handle ??= new();
    }

    static void Publish(ClassType kind, object data, Action save)
    {
        UpdateProperty(kind, data);
        save();
    }

    /// <summary>The boss has come; never saved.</summary>
    public bool IsBossComeUp
    {
        get => isBossComeUp;
        set
        {
            isBossComeUp = value;
            UpdateProperty(ClassType.BossComeUp, value);
        }
    }
}
