namespace FiveLanes.Game;

/// <summary>A bonus road, flown along from within a run.</summary>
public sealed class CreateLotterySpaceManager : SystemBase
{
    public static readonly Vector3 LOTTERY_START_POS = new(1000, 0, 0);

    public static CreateLotterySpaceManager Instance => World.Current.Single<CreateLotterySpaceManager>();

    /// <summary>Set by the thing that leads here.</summary>
    public int pLevelID { get; set; }
    public IReadOnlyList<SectionObject> pSectionList => [];
    public SectionObject? pCurrentSection { get; private set; }
    public Vector3 pEndPoint { get; private set; }

    public void CreateGameScene() { }
    public void ExitGameScene() { }
}
