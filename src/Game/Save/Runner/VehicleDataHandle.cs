namespace FiveLanes.Game;

/// <summary>Vehicles of the runner game.</summary>
public sealed class VehicleDataHandle : DataHandle
{
    public VehicleDataHandle()
    {
        var settings = SystemConfig.Instance;
        (StateDic, LevelDic, curUseID) = (settings.VehicleStateDic, settings.VehicleLevelDic, settings.curVehicleID);
    }

    public void SaveConfigData()
    {
        var settings = SystemConfig.Instance;
        (settings.VehicleStateDic, settings.VehicleLevelDic, settings.curVehicleID) = (StateDic, LevelDic, curUseID);
        SystemConfig.SaveConfig();
    }
}
