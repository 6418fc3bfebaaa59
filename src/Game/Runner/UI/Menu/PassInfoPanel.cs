namespace FiveLanes.Game;

/// <summary>A stage of the runner game before its start: what the player has reached there, and who will run. Opened with its number.</summary>
public sealed class PassInfoPanel : UIBoxBase
{
    readonly List<SceneObject> stars = [];
    UIText? HighScore, CurLvRange;
    UIRawImage? IdleRawImg;
    RenderIdleUnit? IdlesUnit;

    static DataCenter Data => DataCenter.Instance;

    public override void OnCreate()
    {
        base.OnCreate();
        HighScore = GetElement<UIText>("DetailBoard/HighScore/Text");
        CurLvRange = GetElement<UIText>("DetailBoard/CurLvRange/Text");
        IdleRawImg = GetElement<UIRawImage>("IdleBoard/Idle");
        for (var i = 1; Object.Find("DetailBoard/Star" + i) is { } star; i++) stars.Add(star);
        GetButton("DetailBoard/StartBtn", () => RunnerPages.PlayStage(this));
        GetButton("IdleBoard/RoleBtn", () =>
        {
            Hide();
            Open<CharacterPanel>(prePanel: this);
        });
        GetButton("BackBtn", () =>
        {
            Hide();
            Open<DLPassSelectPanel>();
        });
    }

    public override void SetStateData(object? data, UIBoxBase? prePanel)
    {
        base.SetStateData(data, prePanel);
        if (data is int stage) Data.PassData.curGamePass = stage;
    }

    public override void OnShow()
    {
        base.OnShow();
        var (record, stage) = (Data.PassData, Data.PassData.curGamePass);
        CurLvRange?.SetText(stage);
        HighScore?.SetText(record.HighScores.ElementAtOrDefault(stage));
        for (var i = 0; i < stars.Count; i++) stars[i].SetActive(i < record.StarsOf(stage));
        IdlesUnit = RunnerPages.ShowRole(IdleRawImg);
    }

    public override void OnHide()
    {
        base.OnHide();
        IdlesUnit?.ReleaseSourse();
        IdlesUnit = null;
    }
}
