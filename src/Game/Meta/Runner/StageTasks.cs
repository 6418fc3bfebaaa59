namespace FiveLanes.Game;

/// <summary>Shows the tasks of the stage during the run, one in each child.</summary>
public sealed class StageTasks : Component, ITaskNoise
{
    static TaskManager Tasks => TaskManager.Instance;

    protected override void OnEnabled()
    {
        Tasks.RegisterNotify(this);
        foreach (var row in Object.Children) row.SetActive(false);
        if (GameStateManager.Instance.pCurrentGS is not GSGame) return;
        foreach (var task in Tasks.pTaskManagerData) OnTaskCurPoint(task);
    }

    protected override void OnDisabled() => Tasks.UnRegisterNotify(this);

    public void OnTaskFinishPoint(TaskLevelData task) => RunnerPages.PlaySound(AudioNameDef.huojiang);

    public void OnTaskCurPoint(TaskLevelData task)
    {
        var row = Object.Children[task.index - 1];
        row.SetActive(true);
        row.Find("Icon")?.Get<Picture>()?.Path = MSTaskData.dataMap[task.TaskID].Picture;
        row.Find("Txt")?.Get<Label>()?.Text = $"{task.TaskTipString} {Math.Min(task.TaskCurData, task.TaskMaxData)}/{task.TaskMaxData}";
        row.Find("FinishMark")?.SetActive(task.TaskFinishState == 1);
    }
}
