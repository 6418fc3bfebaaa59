namespace FiveLanes.Game;

/// <summary>What a section task counts; the key of its texts in CMEndlessTaskData.</summary>
public enum TaskCalType { None, Coin, Fly = 4, Distance, HitObstacle, Trampoline, Sprint, BigBoll, Cannon, Boss }

/// <summary>A running task; the pages that show it share this record.</summary>
public sealed class TaskCalData(int type, int max)
{
    public int TaskTypeID => type;
    public int TaskMaxData => max;
    public int TaskCurData;
    public bool TaskFinishFlag;

    /// <summary>Where the progress began, for pages that measure it themselves.</summary>
    public int TaskOffsetData;
}

public interface ITaskCalNoise
{
    void OnTaskInitPoint(TaskCalData task);
    void OnTaskFinishPoint(TaskCalData task);
    void OnTaskCurPoint(TaskCalData task);
    void OnTaskInitListPoint(IReadOnlyList<TaskCalData> tasks);
    void OnTaskHide();
    void OnTaskRestore();
    void OnTaskClean();
}

/// <summary>The short tasks that the road of the endless race hands out: one at a time, or several at once.</summary>
public sealed class TaskCalManager : SingletonNoMono<TaskCalManager>
{
    readonly List<TaskCalData> mTaskManagerData = [];
    readonly NotifyList<ITaskCalNoise> mNotifyList = new();

    public IReadOnlyList<TaskCalData> pTaskManagerData => mTaskManagerData;

    /// <summary>No other task starts meanwhile.</summary>
    public bool pIsTasking { get; private set; }

    /// <summary>Nothing counts meanwhile.</summary>
    public bool pIsInSpace { get; set; }

    public void RegisterNotify(ITaskCalNoise listener) => mNotifyList.AddListener(listener);

    public void UnRegisterNotify(ITaskCalNoise listener)
    {
        mNotifyList.RemoveListener(listener);
        pIsTasking = false;
    }

    /// <summary>Starts the task of a row of the task table: its own, one of several, or several.</summary>
    public void TaskPropLogic(int baseData, int psection)
    {
        if (!CfgCollectorManager.Instance.pTaskIDEditor.TryGetValue(baseData.ToString(), out var row))
        {
            Logger.Error($"no task {baseData}");
            return;
        }
        if (row.UseCompound == "1")
        {
            var choice = Tasks(row.CompoundStyle, row.CompoundCount);
            var (type, max) = choice[RandomHelper.GetRandom(choice.Count)];
            InitTask(type, max, psection);
        }
        else if (row.UseMany == "1") InitTaskMany(row);
        else if (row is { UseCompound: "0", UseMany: "0" }) InitTask(int.Parse(row.TaskStyle), int.Parse(row.TaskCount), psection);
    }

    static List<(int Type, int Max)> Tasks(string types, string targets) =>
        [.. types.Split('|').Zip(targets.Split('|'), (type, target) => (int.Parse(type), int.Parse(target)))];

    /// <summary>Starts a task; false while another one runs.</summary>
    /// <param name="section">Doesn't matter: a task counts wherever the player is.</param>
    public bool InitTask(int type, int max, int section)
    {
        TaskCalData task = new(type, max);
        if (type == 0 || !Start([task])) return false;
        mNotifyList.Notify(listener => listener.OnTaskInitPoint(task));
        return true;
    }

    /// <summary>Starts all tasks of the row's second list at once.</summary>
    public bool InitTaskMany(TaskIDData row)
    {
        if (!Start(Tasks(row.ManyStyle, row.ManyCount).Select(task => new TaskCalData(task.Type, task.Max)))) return false;
        mNotifyList.Notify(listener => listener.OnTaskInitListPoint(mTaskManagerData));
        return true;
    }

    bool Start(IEnumerable<TaskCalData> tasks)
    {
        if (pIsTasking) return false;
        pIsTasking = true;
        mTaskManagerData.Clear();
        mTaskManagerData.AddRange(tasks);
        return true;
    }

    /// <summary>Something happened that a task may count.</summary>
    public void Collision(TaskCalType type, int amount)
    {
        if (pIsInSpace || mTaskManagerData.Find(task => task.TaskTypeID == (int)type && !task.TaskFinishFlag) is not { } task) return;
        task.TaskCurData += amount;
        if (task.TaskCurData < task.TaskMaxData) mNotifyList.Notify(listener => listener.OnTaskCurPoint(task));
        else
        {
            SetFinishInfo(task);
            mNotifyList.Notify(listener => listener.OnTaskFinishPoint(task));
        }
    }

    /// <summary>The last of the tasks is done.</summary>
    public bool GetFinishPoint() => mTaskManagerData is [.., { TaskFinishFlag: true }];

    public void SetFinishInfo(TaskCalData task)
    {
        task.TaskFinishFlag = true;
        pIsTasking = false;
    }

    public void CleanTaskInfo()
    {
        mNotifyList.Notify(listener => listener.OnTaskClean());
        mTaskManagerData.Clear();
        pIsTasking = pIsInSpace = false;
    }

    public void SetTaskHide() => mNotifyList.Notify(listener => listener.OnTaskHide());
    public void SetTaskRestore() => mNotifyList.Notify(listener => listener.OnTaskRestore());
}
