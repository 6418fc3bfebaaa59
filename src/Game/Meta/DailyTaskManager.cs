namespace FiveLanes.Game;

/// <summary>What the tasks of the day and those of growing up count.</summary>
public enum DailyTaskStyle
{
    None, Gold = 10, Energy = 20, FinishEndless = 30, FinishNormal, Sprint = 40, Avoid = 50,
    Level5Score = 60, Level6Score, Level7Score, Level8Score, EndlessDis = 70,
    AnyVehicleUp = 80, Vehicle_Moto = 90, Vehicle_Air, Vehicle_SUV,
    Role_Grumo = 100, Role_Pemba, Role_Head, Role_RoBot, Role_Wesla,
    VehicleBicycleMax = 110, VheicleMotoMax, VheicleAirMax, VheicleSUVMax, VheicleIronMax, VheicleScooterMax,
    StarTotal = 120, StarThreeTotal = 130,
}

/// <summary>Counts for the runner's tasks in the player's record, which the caller saves.</summary>
public sealed class DailyTaskManager : SingletonNoMono<DailyTaskManager>
{
    // What is counted, and the task that counts it.
    readonly Dictionary<int, int> DailyStype = TasksByStyle(Player.DailyTaskInfo), GrowUpStype = TasksByStyle(Player.GrowTaskInfo);

    static PlayerData Player => DataCenter.Instance.PlayerData;

    /// <summary>Two tasks that count the same are an error: then none of them counts.</summary>
    static Dictionary<int, int> TasksByStyle(Dictionary<int, int> tasks)
    {
        Dictionary<int, int> styles = [];
        foreach (var task in tasks.Keys)
        {
            if (!DailyTaskData.dataMap.TryGetValue(task, out var row) || styles.TryAdd(row.ProgramType, task)) continue;
            Log.Error("Error:Task Type Repeated");
            return [];
        }
        return styles;
    }

    public void TaskCollionAdd(DailyTaskStyle kind, int count) => Change(kind, progress => progress + count);

    /// <summary>Keeps the best.</summary>
    public void TaskCollionSet(DailyTaskStyle kind, int count) => Change(kind, progress => Math.Max(progress, count));

    void Change(DailyTaskStyle kind, Func<int, int> change)
    {
        Change(DailyStype, Player.DailyTaskInfo, Player.DailyTaskState);
        Change(GrowUpStype, Player.GrowTaskInfo, Player.GrowTaskState);

        void Change(Dictionary<int, int> styles, Dictionary<int, int> progress, Dictionary<int, int> states)
        {
            if (styles.TryGetValue((int)kind, out var task) && states.GetValueOrDefault(task) == 0) progress[task] = change(progress[task]);
        }
    }
}
