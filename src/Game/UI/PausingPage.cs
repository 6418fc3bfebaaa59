namespace FiveLanes.Game;

/// <summary>The game stands still while it is shown.</summary>
public abstract class PausingPage : UIBoxBase
{
    public override void OnShow()
    {
        base.OnShow();
        TimeManager.Instance.GamePause(this);
    }
}
