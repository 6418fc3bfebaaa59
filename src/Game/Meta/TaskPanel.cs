namespace FiveLanes.Game;

/// <summary>The runner game's tasks; opened with 0 for those of the day, 1 for those of growing up, 2 for achievements. There are none yet.</summary>
public sealed class TaskPanel : UIBoxBase
{
    UITabs? Tabs;
    int shown;

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("BackBtn", () => Runner.GoBack(this));
        Tabs = GetElement<UITabs>("Tab/Heads");
        Tabs?.Bodies = Object.Find("Tab/Bodies");
    }

    public override void SetStateData(object? data, UIBoxBase? prePanel)
    {
        base.SetStateData(data, prePanel);
        if (data is int tab) shown = tab;
    }

    public override void OnShow()
    {
        base.OnShow();
        Tabs?.Choose(shown);
    }
}

/// <summary>For missions; there are none yet.</summary>
public sealed class MissionPanel : UIBoxBase
{
    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("BackBtn", Hide);
    }
}
