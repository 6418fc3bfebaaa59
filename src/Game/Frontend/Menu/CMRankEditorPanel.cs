namespace FiveLanes.Game;

/// <summary>Chooses the player's name and picture for the leaderboard. The first time only the confirm button closes it.</summary>
public sealed class CMRankEditorPanel : UIBoxBase
{
    CMUIRankEditor? mEditor;

    public override void OnCreate()
    {
        base.OnCreate();
        mEditor = GetElement<CMUIRankEditor>("");
        mEditor?.IsNameFit = IsNameFit;
        mEditor?.OnClosed = Hide;
    }

    /// <summary>Called once, with true, when a change is saved.</summary>
    public void SetSaveAction(Action<bool>? action) => mEditor?.SetSaveAction(action);

    public override void OnShow()
    {
        base.OnShow();
        mEditor?.Show();
    }

    public override void OnHide()
    {
        base.OnHide();
        mEditor?.Hide();
    }

    static bool IsNameFit(string name)
    {
        if (!RCUILogic.Instance.SensityWords(name)) return true;
        UIManager.Instance.ShowTip("包含敏感词汇，请重新输入");
        return false;
    }
}
