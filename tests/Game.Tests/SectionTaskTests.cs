namespace FiveLanes.Game.Tests;

public sealed class SectionTaskTests : ITaskCalNoise
{
    readonly World world = World.New();
    readonly TaskCalManager tasks = TaskCalManager.Instance;
    string heard = "";

    public SectionTaskTests() => tasks.RegisterNotify(this);

    void ITaskCalNoise.OnTaskInitPoint(TaskCalData task) => heard += $"start {task.TaskTypeID} {task.TaskMaxData}, ";
    void ITaskCalNoise.OnTaskCurPoint(TaskCalData task) => heard += $"{task.TaskCurData}, ";
    void ITaskCalNoise.OnTaskFinishPoint(TaskCalData task) => heard += $"done {task.TaskTypeID}, ";
    void ITaskCalNoise.OnTaskInitListPoint(IReadOnlyList<TaskCalData> list) => heard += $"start {string.Join('+', list.Select(task => $"{task.TaskTypeID} {task.TaskMaxData}"))}, ";
    void ITaskCalNoise.OnTaskHide() => heard += "hide, ";
    void ITaskCalNoise.OnTaskRestore() => heard += "show, ";
    void ITaskCalNoise.OnTaskClean() => heard += "clean, ";

    /// <summary>A task table with one row under number 7.</summary>
    static void Row(string style = "0", string count = "0", string oneOf = "0", string many = "0", string list = "", string counts = "") =>
        CfgCollectorManager.Instance.pTaskIDEditor["7"] = new()
        {
            TaskStyle = style, TaskCount = count, UseCompound = oneOf, CompoundStyle = list, CompoundCount = counts, UseMany = many, ManyStyle = list, ManyCount = counts,
        };

    [Fact]
    public void One_task_runs_at_a_time_and_ends_at_its_target()
    {
        Row("1", "10");
        tasks.TaskPropLogic(7, 0);
        tasks.TaskPropLogic(7, 0);
        tasks.Collision(TaskCalType.Coin, 4);
        tasks.Collision(TaskCalType.Fly, 1);
        tasks.pIsInSpace = true;
        tasks.Collision(TaskCalType.Coin, 9);
        tasks.pIsInSpace = false;
        Assert.False(tasks.GetFinishPoint());
        tasks.Collision(TaskCalType.Coin, 9); // past the target
        tasks.Collision(TaskCalType.Coin, 1);
        Assert.True(tasks.GetFinishPoint());
        tasks.CleanTaskInfo();
        Assert.False(tasks.GetFinishPoint());
        Assert.Equal("start 1 10, 4, done 1, clean, ", heard);
    }

    [Fact]
    public void Several_tasks_start_together_and_the_last_one_decides()
    {
        Row(many: "1", list: "1|5", counts: "10|300");
        tasks.TaskPropLogic(7, 0);
        tasks.Collision(TaskCalType.Coin, 10);
        Assert.False(tasks.GetFinishPoint());
        tasks.SetFinishInfo(tasks.pTaskManagerData[1]); // the page measures the distance itself
        Assert.True(tasks.GetFinishPoint());
        Assert.Equal("start 1 10+5 300, done 1, ", heard);
    }

    [Fact]
    public void No_task_blocks_no_other()
    {
        Row();
        tasks.TaskPropLogic(7, 0);
        tasks.TaskPropLogic(8, 0);
        Assert.Single(world.Journal.Lines); // there is no row 8
        Row(oneOf: "1", list: "5|5", counts: "500|1000");
        tasks.TaskPropLogic(7, 0);
        Assert.Contains(heard, (string[])["start 5 500, ", "start 5 1000, "]);
        heard = "";
        tasks.UnRegisterNotify(this);
        tasks.TaskPropLogic(7, 0); // the next race
        Assert.Equal((true, ""), (tasks.pIsTasking, heard));
    }
}
