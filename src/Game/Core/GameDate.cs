namespace FiveLanes.Game;

/// <summary>
/// The game's date, by which days are told apart: the device's, which also counts the night that the computer slept. What the
/// time service says is kept as a difference to it.
/// </summary>
public sealed class GameDate : SingletonNoMono<GameDate>
{
    TimeSpan mAhead;

    public DateTime Now => World.Current.Date() + mAhead;

    public void SetRight(DateTime now) => mAhead = now - World.Current.Date();
}
