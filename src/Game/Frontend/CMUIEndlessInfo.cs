namespace FiveLanes.Game;

/// <summary>Time, distance and tasks of the endless race.</summary>
public sealed class CMUIEndlessInfo : UIElement
{
    public void SetGamePanel(CMGamePanel panel) { }
    public void DisplayUITaskDone(bool isEftPlay) { }

    public void DisplayEnergyTip(bool isPlay, float dis) { }

    /// <summary>Takes a second away.</summary>
    public void ReduceTime() { }

    public void ResetLimitTime(bool reset, float plusTime) { }
}
