namespace FiveLanes.Game;

/// <summary>A short road with a boss, entered from a run.</summary>
public sealed class CreateBattleSpaceManager : SystemBase
{
    public static CreateBattleSpaceManager Instance => World.Current.Single<CreateBattleSpaceManager>();

    /// <summary>0: the default one.</summary>
    public int pLevelID { get; set; }
    public Vector3 pEndPoint { get; private set; }

    public void CreateGameScene() { }
    public void ExitGameScene() { }
    public void CreateBoss(int bossId) { }
}
