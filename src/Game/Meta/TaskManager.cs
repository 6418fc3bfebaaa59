namespace FiveLanes.Game;

/// <summary>The tasks of a stage of the runner game.</summary>
public sealed class TaskManager : SingletonNoMono<TaskManager>
{
    /// <summary>Every task back to nothing done.</summary>
    public void TaskDataClean() { }
}
