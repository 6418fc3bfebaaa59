namespace FiveLanes.Game;

/// <summary>The way to an endless run: who runs, the best score, and a tower of missions with their rewards.</summary>
public sealed class EndlessPanel : UIBoxBase
{
    readonly List<UITaskItem> TowerTasks = [];
    ScrollView? TowerScroll;
    SceneObject? TaskItem, LockTag, GainedTag;
    UIText? TaskDsc, TaskCount, RewValue, HighScore, WeeklyScore;
    UIImage? RewType;
    UIButton? GainRewBtn;
    Slider? TaskSlider;
    UIRawImage? IdleRawImg;
    RenderIdleUnit? IdleUnit;
    UITaskItem? curSelectTask;

    public override void OnCreate()
    {
        base.OnCreate();
        TowerScroll = Object.Find("TowerScroll")?.Get<ScrollView>();
        TaskItem = Object.Find("TowerScroll/Content/TaskItem0");
        TaskDsc = GetElement<UIText>("TaskBoard/TaskCont/Dsc");
        TaskSlider = Object.Find("TaskBoard/TaskCont/TaskSlider")?.Get<Slider>();
        TaskCount = GetElement<UIText>("TaskBoard/TaskCont/TaskSlider/Text");
        RewType = GetElement<UIImage>("TaskBoard/GainGrid/RewType");
        RewValue = GetElement<UIText>("TaskBoard/GainGrid/RewValue");
        GainRewBtn = GetButton("TaskBoard/GainGrid/GainRewBtn", GainReward);
        LockTag = Object.Find("TaskBoard/LockTag");
        GainedTag = Object.Find("TaskBoard/GainGrid/GainedTag");
        HighScore = GetElement<UIText>("HighScore/Text");
        WeeklyScore = GetElement<UIText>("WeeklyScore/Text");
        IdleRawImg = GetElement<UIRawImage>("IdleRawImg");
        GetButton("StartBtn", () => RunnerPages.Play<GSEndless>(this));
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
        Open<T>(prePanel: this);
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
            TowerTasks.Insert(0, item);
        }
    }

    /// <summary>Begins with the first mission that has yet to be done.</summary>
    public override void OnShow()
    {
        base.OnShow();
        DailyTaskManager.Instance.Renew();
        HighScore?.SetText(DataCenter.Instance.PlayerData.curScore);
        WeeklyScore?.SetText(DataCenter.Instance.PlayerData.SegmentRanking[0]);
        IdleUnit = RunnerPages.ShowRole(IdleRawImg);
        if (TowerTasks.Count == 0) return;
        var open = Math.Max(0, TowerTasks.FindIndex(item => item.Progress.State != BtnState.BtnHadGet));
        OnClickTask(TowerTasks[open]);
        TowerScroll?.Position = new(0, (float)open / TowerTasks.Count);
    }

    public override void OnHide()
    {
        base.OnHide();
        IdleUnit?.ReleaseSourse();
        IdleUnit = null;
    }

    void OnClickTask(UITaskItem chosen)
    {
        curSelectTask = chosen;
        foreach (var item in TowerTasks) item.SetTaskSelect(item == chosen);
        SetTaskBoard(chosen.Task, chosen.Progress);
    }

    void SetTaskBoard(MissionNoEndData task, RunnerTask progress)
    {
        TaskDsc?.SetText(task.missionContent);
        TaskSlider?.Value = (float)progress.Reached / progress.Target;
        TaskCount?.SetText($"{progress.Reached}/{progress.Target}");
        RewType?.SetSprit(ImagePathDef.DLCOMMONPATH, task.rewardType);
        RewValue?.SetText(task.rewardValue);
        LockTag?.SetActive(progress.State == BtnState.BtnGoFinish);
        GainRewBtn?.SetActive(progress.State == BtnState.BtnCanGet);
        GainedTag?.SetActive(progress.State == BtnState.BtnHadGet);
    }

    void GainReward()
    {
        if (curSelectTask?.Progress.Take() == true) OnClickTask(curSelectTask);
    }

    /// <summary>A floor of the tower.</summary>
    public sealed class UITaskItem : UIButton
    {
        public MissionNoEndData Task { get; private set; } = new();
        internal RunnerTask Progress => DailyTaskManager.Task(Task);

        public void SetTask(MissionNoEndData task)
        {
            Task = task;
            GetElement<UIText>("CountNum")?.SetText(task.order);
        }

        /// <summary>The chosen one has another picture.</summary>
        public void SetTaskSelect(bool isOnSelect)
        {
            SetSprit("Image/EndlessPanel/{0}", Task.missionIcon + (isOnSelect ? "0" : ""));
            Object.Find("Gained")?.SetActive(Progress.State == BtnState.BtnHadGet);
        }
    }
}
