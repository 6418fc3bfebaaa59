namespace FiveLanes.Game;

/// <summary>A short road with a boss, entered from a run.</summary>
public sealed class CreateBattleSpaceManager : SubSpace
{
    const int DefaultLevel = 100;

    /// <summary>Seconds until a boss that was called is there.</summary>
    const float BossDelay = 1;

    BossManager? mBoss;
    Timer? mCreateBossTimer;

    public CreateBattleSpaceManager() : base("BattleSpace") => pLevelID = DefaultLevel;

    public static CreateBattleSpaceManager Instance => World.Current.Single<CreateBattleSpaceManager>();

    public void CreateBoss(int bossId) => mCreateBossTimer = Timer.CreateTimer(BossDelay, _ => BossComing(bossId), null);

    void BossComing(int bossId)
    {
        mBoss = new();
        mBoss.Init();
        mBoss.CreateBoss(bossId);
    }

    protected override void OnSystemUpdate(float deltaTime)
    {
        mCreateBossTimer?.Update(deltaTime);
        mBoss?.Update(deltaTime);
    }

    public override void ExitGameScene()
    {
        base.ExitGameScene();
        mBoss?.Release();
        mBoss = null;
        mCreateBossTimer = null;
    }
}
