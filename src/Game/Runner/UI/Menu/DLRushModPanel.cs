namespace FiveLanes.Game;

/// <summary>Chooses who goes on the endless run.</summary>
public sealed class DLRushModPanel : RoleChoicePanel
{
    const int DutyTasks = 0, AchieveTasks = 2;

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("BeginBtn", Begin);
        GetButton("BackBtn", () => GoTo<MainPanel>());
        GetButton("RoleBtn", () => GoTo<CharacterPanel>());
        GetButton("AchieveBtn", () => GoTo<TaskPanel>(AchieveTasks));
        GetButton("DutyBtn", () => GoTo<TaskPanel>(DutyTasks));
        GetButton("ShopBtn", () => Open<ShopPanel>(ShopPage.Gift));
        GetButton("TouShuBtn", () => Open<DLTouSuPanel>());
    }

    public override void OnShow()
    {
        base.OnShow();
        Open<CommonPanel>();
        DataCenter.Instance.PlayerData.IsThirdPassFirstWin = false;
        RunnerPages.MarkTasks(this, "DutyBtn");
    }

    void GoTo<T>(object? data = null) where T : UIBoxBase
    {
        Hide();
        Open<T>(data);
    }

    void Begin()
    {
        // Who doesn't buy the one on show finds his own, and can start: the button would only ask again.
        if (TakeOrBuy(declined: () => Choose(OwnRole))) RunnerPages.PlayEndless(this);
    }
}
