namespace FiveLanes.Game;

/// <summary>The short tasks that the road of the endless race hands out.</summary>
public sealed class TaskCalManager : SingletonNoMono<TaskCalManager>
{
    /// <summary>Starts the task of a row of the task table.</summary>
    public void TaskPropLogic(int baseData, int psection) { }

    /// <summary>The present task is done.</summary>
    public bool GetFinishPoint() => false;

    public void CleanTaskInfo() { }
}
