namespace FiveLanes.Game;

/// <summary>The boss of a battle space. Who asks for one ticks this.</summary>
public sealed class BossManager : SystemBase
{
    public static BossManager Instance => World.Current.Single<BossManager>();

    public void CreateBoss(int bossId) { }
    public void Release() { }
}
