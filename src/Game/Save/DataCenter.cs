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
        set
        {
            _playerData = value;
            UpdateProperty(ClassType.PlayeData, value);
            value.SaveConfigData();
        }
    }

    public PassDataHandle PassData
    {
        get => _passData ??= new();
        set
        {
            _passData = value;
            UpdateProperty(ClassType.PassData, value);
            value.SaveConfigData();
        }
    }

    public RoleDataHandle RoleDataHandle
    {
        get => _roleDataHandle ??= new();
        set
        {
            _roleDataHandle = value;
            UpdateProperty(ClassType.RoleDataHandle, value);
            value.SaveConfigData();
        }
    }

    public VehicleDataHandle VehicleDataHandle
    {
        get => _vehicleDataHandle ??= new();
        set
        {
            _vehicleDataHandle = value;
            UpdateProperty(ClassType.VehicleDataHandle, value);
            value.SaveConfigData();
        }
    }

    public PetDataHandle PetDataHandle
    {
        get => _petDataHandle ??= new();
        set
        {
            _petDataHandle = value;
            UpdateProperty(ClassType.PetDataHandle, value);
            value.SaveConfigData();
        }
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
