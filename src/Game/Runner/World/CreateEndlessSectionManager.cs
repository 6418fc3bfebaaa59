namespace FiveLanes.Game;

/// <summary>Builds the road of the runner's endless run.</summary>
public sealed class CreateEndlessSectionManager : SystemBase
{
    public static CreateEndlessSectionManager Instance => World.Current.Single<CreateEndlessSectionManager>();

    /// <summary>Chosen at the initialisation.</summary>
    public EndlessModeData? pEndlessModeData { get; private set; }
    public IReadOnlyList<Section> pSectionList => [];
    /// <summary>Where the player goes on after a sub-space.</summary>
    public Vector3 pBattleSpaceResetPoint { get; set; }

    public void CreateGameScene() { }
    public void ExitGameScene() { }
    public void HideSectionRoad() { }
    public void ResetSection() { }
    public Vector3 GetNearestSafeRebornPointPos(SceneObject role) => Vector3.Zero;
}
