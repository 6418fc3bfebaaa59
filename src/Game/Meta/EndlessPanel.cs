namespace FiveLanes.Game;

/// <summary>A tower of missions for endless runs. Nothing counts them any more, so their rewards are only shown.</summary>
public sealed class EndlessPanel : UIBoxBase
{
    readonly List<UITaskItem> TowerTasks = [];
    ScrollView? TowerScroll;
    SceneObject? TaskItem;
    UIText? TaskDsc, RewValue;
    UIImage? RewType;

    public override void OnCreate()
    {
        base.OnCreate();
        TowerScroll = Object.Find("TowerScroll")?.Get<ScrollView>();
        TaskItem = Object.Find("TowerScroll/Content/TaskItem0");
        TaskDsc = GetElement<UIText>("TaskBoard/TaskCont/Dsc");
        RewType = GetElement<UIImage>("TaskBoard/GainGrid/RewType");
        RewValue = GetElement<UIText>("TaskBoard/GainGrid/RewValue");
        GetButton("StartBtn", () => Runner.Play<GSEndless>(this));
        GetButton("CharaBtn", () => Leave<CharacterPanel>());
        GetButton("PetBtn", () => Leave<PetPanel>());
        GetButton("BackBtn", () =>
        {
            Hide();
            Open<MainPanel>();
        });
        InitTower();
    }

    void Leave<T>() where T : UIBoxBase
    {
        Hide();
        GameStateManager.Instance.pCurrentGS?.CreateAndGetUIPage<T>(prePanel: this)?.Show();
    }

    /// <summary>The first mission is at the bottom.</summary>
    void InitTower()
    {
        foreach (var row in MissionNoEndData.dataMap.Values.OrderByDescending(row => row.order))
        {
            if (TaskItem == null || AddElement<UITaskItem>(TaskItem, "TaskItem" + row.id) is not { } item) continue;
            item.SetTask(row);
            item.OnBindEventClick(_ => OnClickTask(item));
            item.Show();
            TowerTasks.Add(item);
        }
    }

    public override void OnShow()
    {
        base.OnShow();
        if (TowerTasks.Count > 0) OnClickTask(TowerTasks[^1]);
        TowerScroll?.Position = default;
    }

    void OnClickTask(UITaskItem chosen)
    {
        foreach (var item in TowerTasks) item.SetTaskSelect(item == chosen);
        TaskDsc?.SetText(chosen.Task.missionContent);
        RewType?.SetSprit(ImagePathDef.DLCOMMONPATH, chosen.Task.rewardType);
        RewValue?.SetText(chosen.Task.rewardValue);
    }

    /// <summary>A floor of the tower.</summary>
    public sealed class UITaskItem : UIButton
    {
        public MissionNoEndData Task { get; private set; } = new();

        public void SetTask(MissionNoEndData task)
        {
            Task = task;
            GetElement<UIText>("CountNum")?.SetText(task.order);
        }

        /// <summary>The chosen one has another picture.</summary>
        public void SetTaskSelect(bool isOnSelect) => SetSprit("Image/EndlessPanel/{0}", Task.missionIcon + (isOnSelect ? "0" : ""));
    }
}
