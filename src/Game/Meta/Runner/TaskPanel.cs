namespace FiveLanes.Game;

/// <summary>The runner game's tasks; opened with 0 for those of the day, 1 for those of growing up, 2 for achievements.</summary>
public sealed class TaskPanel : UIBoxBase
{
    SceneObject? Child1Info;
    UITabs? Tabs;
    int shown;

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("BackBtn", () => RunnerPages.GoBack(this));
        Child1Info = Object.Find("Tab/Scroll/Content/Child1Info");
        Tabs = GetElement<UITabs>("Tab/Heads");
        Tabs?.OnChoose = ShowTasks;
    }

    public override void SetStateData(object? data, UIBoxBase? prePanel)
    {
        base.SetStateData(data, prePanel);
        if (data is int tab) shown = tab;
    }

    public override void OnShow()
    {
        base.OnShow();
        DailyTaskManager.Instance.Renew();
        Tabs?.Choose(shown);
    }

    /// <summary>The types of tasks are numbered from 1.</summary>
    void ShowTasks(int tab)
    {
        RemoveDynamicElements();
        foreach (var row in DailyTaskManager.Tasks(tab + 1))
            if (Child1Info != null && AddElement<UITaskDot>(Child1Info, "Task" + row.id) is { } dot) DailyTaskManager.Task(row).Show(dot, row.Taskname, row.TaskIcon);
    }
}

/// <summary>A page for missions, of which there are none. Nothing leads here.</summary>
public sealed class MissionPanel : UIBoxBase
{
    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("BackBtn", Hide);
    }
}
