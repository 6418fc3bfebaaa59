namespace FiveLanes.Game;

/// <summary>Builds the road of a stage, section by section ahead of the player's car.</summary>
public sealed class CreateSectionManager : SystemBase
{
    public static CreateSectionManager Instance => World.Current.Single<CreateSectionManager>();

    public IReadOnlyList<SectionObject> pSectionList => [];
    public SectionObject? pCurrentSection { get; private set; }
    public uint pCurrentSectionId { get; private set; }
    /// <summary>Where the player goes on after a sub-space.</summary>
    public Vector3 pBattleSpaceResetPoint { get; set; }
    public Vector3 pEndPoint { get; private set; }
    public int pFinishPoint { get; private set; }

    public void CreateGameScene() { }
    public void ExitGameScene() { }
    public void HideSectionRoad() { }
    public void ResetSection() { }
    public Vector3 GetNearestSafeRebornPointPos(SceneObject role) => Section.MAX_REBORN_POSITION;
    /// <summary>Knocks away what stands on the road within this distance along it.</summary>
    public void KillRangeObstacle(Vector3 pos, float range) { }
}
