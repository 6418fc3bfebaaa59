namespace FiveLanes.Game;

/// <summary>A bonus road that is entered from a stage, and along which a robot flies. The thing that leads here sets its level.</summary>
public sealed class CreateLotterySpaceManager() : SubSpace("LotterySpace")
{
    /// <summary>Beside the stage's road, which stays where it is.</summary>
    public static readonly Vector3 LOTTERY_START_POS = new(1000, 0, 0);

    public static CreateLotterySpaceManager Instance => World.Current.Single<CreateLotterySpaceManager>();

    protected override Vector3 StartPoint => LOTTERY_START_POS;
}
