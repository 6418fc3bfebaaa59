namespace FiveLanes.Game;

/// <summary>A picture with music before a run. Nothing leads here.</summary>
public sealed class DLPicturePanel : UIBoxBase
{
    const float ShowTime = 6; // seconds

    public override void OnShow()
    {
        base.OnShow();
        AudioManager.Instance.StopBackground();
        RunnerPages.PlaySound(AudioNameDef.Background3);
        Object.Find("Picture/01")?.Get<PlayTween>()?.Play(true);
        After(ShowTime, GoOn);
    }

    void GoOn()
    {
        Hide();
        GameStateManager.Instance.ChangeGS<GSGame>();
    }
}
