namespace FiveLanes.Game;

/// <summary>
/// Owner of the runner game's data: one record, and objects that give access to its parts. A part that was changed is written
/// back: that saves it, and then tells the pages that listen to its kind.
/// </summary>
public sealed class DataCenter : BindingDataBase
{
    /// <summary>Parts that were written back and of which no page has heard yet.</summary>
    readonly Dictionary<ClassType, object> mChanged = [];

    PassDataHandle? mPassData;
    RoleDataHandle? mRoleDataHandle;
    VehicleDataHandle? mVehicleDataHandle;
    PetDataHandle? mPetDataHandle;

    bool mIsUnsaved;
    int mSteps;

    public static DataCenter Instance => World.Current.Single<DataCenter>();

    public PlayerData PlayerData
    {
        get => field ??= SystemConfig.LoadConfig();
        set
        {
            // A new record has parts of its own.
            if (value != field) (mPassData, mRoleDataHandle, mVehicleDataHandle, mPetDataHandle) = (null, null, null, null);
            WriteBack(ClassType.PlayeData, field = value);
        }
    }

    public PassDataHandle PassData
    {
        get => mPassData ??= new(PlayerData);
        set => WriteBack(ClassType.PassData, mPassData = value);
    }

    public RoleDataHandle RoleDataHandle
    {
        get => mRoleDataHandle ??= new(PlayerData);
        set => WriteBack(ClassType.RoleDataHandle, mRoleDataHandle = value);
    }

    public VehicleDataHandle VehicleDataHandle
    {
        get => mVehicleDataHandle ??= new(PlayerData);
        set => WriteBack(ClassType.VehicleDataHandle, mVehicleDataHandle = value);
    }

    public PetDataHandle PetDataHandle
    {
        get => mPetDataHandle ??= new(PlayerData);
        set => WriteBack(ClassType.PetDataHandle, mPetDataHandle = value);
    }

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

    /// <summary>
    /// Until the step is disposed of, all changes belong together, as a price and what comes for it: they are saved once, so that the
    /// file never holds a part of them.
    /// </summary>
    public Step OneStep()
    {
        mSteps++;
        return new(this);
    }

    public readonly struct Step(DataCenter data) : IDisposable
    {
        public void Dispose()
        {
            if (--data.mSteps == 0 && data.mIsUnsaved) data.Save();
        }
    }

    void WriteBack(ClassType kind, object data)
    {
        mChanged[kind] = data;
        Save();
    }

    internal void Save()
    {
        mIsUnsaved = mSteps > 0;
        if (mIsUnsaved) return;
        SystemConfig.SaveConfig();
        var changed = mChanged.ToList();
        mChanged.Clear();
        foreach (var (kind, data) in changed) UpdateProperty(kind, data);
    }
}
