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
        get => _passData ??= new();
        set => Publish(ClassType.PassData, _passData = value, value.SaveConfigData);
    }

    public RoleDataHandle RoleDataHandle
    {
        get => _roleDataHandle ??= new();
        set => Publish(ClassType.RoleDataHandle, _roleDataHandle = value, value.SaveConfigData);
    }

    public VehicleDataHandle VehicleDataHandle
    {
        get => _vehicleDataHandle ??= new();
        set => Publish(ClassType.VehicleDataHandle, _vehicleDataHandle = value, value.SaveConfigData);
    }

    public PetDataHandle PetDataHandle
    {
        get => _petDataHandle ??= new();
        set => Publish(ClassType.PetDataHandle, _petDataHandle = value, value.SaveConfigData);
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
