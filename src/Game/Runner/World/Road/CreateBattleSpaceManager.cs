namespace FiveLanes.Game;

/// <summary>A short road with a boss, entered from a run.</summary>
public sealed class CreateBattleSpaceManager() : SubSpace("BattleSpace", keeps: 1)
{
    const int DefaultLevel = 100;

    /// <summary>Seconds from the call for a boss until it appears.</summary>
    const float BossDelay = 1;

    Timer? mCreateBossTimer;

    public static CreateBattleSpaceManager Instance => World.Current.Single<CreateBattleSpaceManager>();

    public override void CreateGameScene()
    {
        if (pLevelID == 0) pLevelID = DefaultLevel;
        base.CreateGameScene();
    }

    public void CreateBoss(int bossId) => mCreateBossTimer = Timer.CreateTimer(BossDelay, _ => pBossManager.CreateBoss(bossId), null);

    protected override void OnSystemUpdate(float deltaTime)
    {
        base.OnSystemUpdate(deltaTime);
        mCreateBossTimer?.Update(deltaTime);
    }

    public override void ExitGameScene()
    {
        base.ExitGameScene();
        mCreateBossTimer = null;
    }
}
