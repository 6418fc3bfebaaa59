namespace FiveLanes.Game;

/// <summary>Vehicles of the runner game.</summary>
public sealed class VehicleDataHandle(PlayerData record) : DataHandle
{
    public override Dictionary<int, int> StateDic => record.VehicleStateDic;
    public override Dictionary<int, int> LevelDic => record.VehicleLevelDic;

    public override int curUseID
    {
        get => record.curVehicleID;
        set => record.curVehicleID = value;
    }
}
