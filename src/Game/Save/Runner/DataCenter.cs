namespace FiveLanes.Game;

/// <summary>Owner of the runner game's data: one record, and objects that give access to its parts.</summary>
public sealed class DataCenter : BindingDataBase
{
    public static DataCenter Instance => World.Current.Single<DataCenter>();

    public PlayerData PlayerData => field ??= SystemConfig.LoadConfig();
    public PassDataHandle PassData => field ??= new(PlayerData);
    public RoleDataHandle RoleDataHandle => field ??= new(PlayerData);
    public VehicleDataHandle VehicleDataHandle => field ??= new(PlayerData);
    public PetDataHandle PetDataHandle => field ??= new(PlayerData);

    /// <summary>The boss has come; never saved.</summary>
    public bool IsBossComeUp
    {
        get;
        set
        {
            field = value;
            UpdateProperty(ClassType.BossComeUp, value);
        }
    }

    /// <summary>Tells the pages that the record has changed.</summary>
    internal void Tell()
    {
        UpdateProperty(ClassType.PlayeData, PlayerData);
        UpdateProperty(ClassType.PassData, PassData);
        UpdateProperty(ClassType.RoleDataHandle, RoleDataHandle);
        UpdateProperty(ClassType.VehicleDataHandle, VehicleDataHandle);
        UpdateProperty(ClassType.PetDataHandle, PetDataHandle);
    }
}
