namespace FiveLanes.Game;

/// <summary>The race stands still until the player goes on, starts it over or goes home.</summary>
public sealed class CMPausePanel : PausingPage
{
    UIButton? mBtnResume, mBtnMain, mBtnRestart;

    public override void OnCreate()
    {
        base.OnCreate();
        mBtnResume = GetElement<UIButton>("Content/BtnResume");
        mBtnMain = GetElement<UIButton>("Content/BtnMain");
        mBtnRestart = GetElement<UIButton>("Content/BtnRestart");
        mBtnResume?.OnBindEventClick(OnButtonClick);
        mBtnMain?.OnBindEventClick(OnButtonClick);
        mBtnRestart?.OnBindEventClick(OnButtonClick);
    }

    public override void OnButtonClick(SceneObject go)
    {
        Hide();
        if (go == mBtnMain?.Object) GameStateManager.Instance.ChangeGS<GSMain>();
        else if (go == mBtnRestart?.Object) GameStateManager.Instance.ChangeGS<GSDCar>();
        else RCUILogic.Instance.GetGamePanel()?.ResumeRace();
    }
}
